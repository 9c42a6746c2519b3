namespace ONYR.UI.Scenes.Novel;

/// <summary>Switches an effect that takes the colours out. Switched off, it keeps its last colour.</summary>
public abstract class MonotoneCommand(StoryRow row, NovelOnyrShaderMonotone.MonotoneType type) : StoryCommand(row)
{
    private readonly bool enabled = row.Flag("Arg1");

    protected abstract NovelOnyrShaderMonotone Effect { get; }

    public override void Do(StoryPlayer player)
    {
        if (enabled) Effect.SwitchMonotoneType(type);
        Effect.Enabled = enabled;
    }
}
