#pragma once
#include "common/tool.h"
