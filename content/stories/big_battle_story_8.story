# For reading again.
Like tutorial_story_4
