"""What all drawings of the game share. Every function returns SVG text; y counts down."""
