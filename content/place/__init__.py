"""Pictures of the restaurant and of the place it stands in."""
