// The four side panels of the chat's public tab. They are for the channels that players create.
#pragma once
#include "community/chat/channel_panels.h"
#include "engine/text/input.h"
#include "engine/touch/buttons.h"
#include "ui/blocks/buttons/pellix_button.h"

namespace game {

// Lists the channels that the player has joined.
class Channel_ListDialog : public Component {
 public:
  static inline Ptr<Channel_ListDialog> instance;
  static Channel_ListDialog* getInstance() { return instance.get(); }

  void initChannel();
  Channel_Item* addChannelItem(const Ref<PomPublicChannel>& channel);  // null adds the button for creating a channel
  Channel_Item* setChannel(int channel);  // marks it as selected; returns null if it isn't listed
  void onEvent_ClickSearch(Node* obj);

  void onCreate() override;

  List<Ptr<Channel_Item>> channel_Items;
  Ptr<Node> obj_Item;
  Ptr<Grid> grid;
};

class Channel_DetailsDialog : public Component {
 public:
  void setChannelDetails(const Ref<PomPublicChannel>& shown);
  // Shows the password, which members need to invite others. Before that it is hidden behind dots.
  void onEvent_ShowPwd(Node* obj);
  void onEvent_Remove(Node* obj);

  void onCreate() override;

  Ptr<Label> label_ID, label_Name, label_Pwd;
  Ref<PomPublicChannel> bean;
};

// Finds a channel by its number, and joins it.
class Channel_SeachDialog : public DialogBehaviour {
 public:
  void initSearch();
  void initSearchResult(const Ref<PomPublicChannel>& found);

  void onEvent_Search(Node* obj);
  void onEvent_imInter(Node* obj);  // the button "join at once"
  void backSearch(Node*) { initSearch(); }

  void onCreate() override;

  bool showResult = false;
  Ptr<Node> obj_SearchBar, obj_SearchResult, obj_Pwd, obj_PwdFlag;
  Ptr<TextInput> input_Search, input_Pwd;
  Ptr<Label> label_SearchItem;
  Ptr<PellixButtonClose> closeButton;
  Ref<PomPublicChannel> channel;  // `pwd` isn't the password; it only tells whether there is one

 private:
  void showPage(bool ofResult);
};

class Channel_CreateDialog : public DialogBehaviour {
 public:
  void onEvent_Create(Node* obj);
  void onCreate() override;

  Ptr<TextInput> input_Name, input_Pwd;
};

}  // namespace game
