namespace ONYR.Engine;

/// <summary>Adds commands to the <see cref="StoryPlayer"/> on its object, from that player's boot until it is cleared.</summary>
public abstract class StoryCommandManager : Component
{
    /// <summary>Makes the command for a row, or none when it doesn't know the name.</summary>
    public delegate void Factory(string id, StoryRow row, StoryData data, out StoryCommand? command);

    [Authored] public StoryPlayer Engine { get; set; } = null!;

    public virtual void OnBootInit() => Engine.CommandFactories.Add(CreateCustomCommand);

    public virtual void OnClear() => Engine.CommandFactories.Remove(CreateCustomCommand);

    public abstract void CreateCustomCommand(string id, StoryRow row, StoryData data, out StoryCommand? command);
}
