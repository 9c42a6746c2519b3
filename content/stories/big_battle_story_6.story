# For reading again.
Like tutorial_story_2
