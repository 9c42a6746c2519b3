/*
 * Plays a zoom as a set of tweens on the stage and holds the story until they end. Do looks up the
 * target's motion, asks the subclass through EffectData for one tween per effect type, plays them
 * and shows the window. Waits then polls those same tweens.
 */
namespace ONYR.UI.Scenes.Novel;

/// <summary>The look of a camera that moves: a target is scaled and moved, and the background behind it scaled a little.</summary>
public abstract class CameraZoomCommand(StoryRow row) : StoryCommand(row)
{
    public const string TARGET_BACKGROUND_NAME = StoryStage.BackgroundName;

    private StoryTween[] effects = [];

    public string TargetName { get; protected init; } = "";
    public float ZoomTime { get; protected init; }

    public override void Do(StoryPlayer player)
    {
        // Emptied first, so that a return on the next line leaves Waits nothing to wait for.
        effects = [];
        if (TargetName.Length == 0 || player.Stage.MotionOf(TargetName) is not { } target) return;
        // When the background itself is the target, it gets only its own scale and move, without
        // the extra scaling of its layer.
        effects = [.. Enum.GetValues<CameraZoomEffectType>()
            .Where(type => type != CameraZoomEffectType.BG_SCALE || TargetName != TARGET_BACKGROUND_NAME)
            .Select(type => EffectData(type, target))];
        foreach (var effect in effects) effect.Play(player.Stage);
        player.Window.Show(true);
    }

    public override bool Waits(StoryPlayer player) => Array.Exists(effects, static effect => effect.IsPlaying);

    protected abstract StoryTween EffectData(CameraZoomEffectType type, StoryMotion target);
}
