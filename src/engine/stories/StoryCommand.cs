namespace ONYR.Engine;

/// <summary>What one row does. It begins when the row is reached, and the story goes on when it no longer waits.</summary>
public abstract class StoryCommand(StoryRow row)
{
    public StoryRow Row => row;

    public abstract void Do(StoryPlayer player);

    /// <summary>Asked once a frame, beginning right after <see cref="Do"/>.</summary>
    public virtual bool Waits(StoryPlayer player) => false;
}
