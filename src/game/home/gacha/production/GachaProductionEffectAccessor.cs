using ONYR.Presentation;

namespace ONYR.UI.Scenes.Myroom.GachaProduction.Logic;

/// <summary>What the presentation may change in one of its stages, and what the stage's clip may call.</summary>
public sealed class GachaProductionEffectAccessor : ComponentBase
{
    private List<Action?>? onCallAnimationEventList;

    /// <summary>Each links ten lights, of which as many burn as there are items.</summary>
    [Authored("effectLinkControllerList")] public List<EffectLinkController> EffectList { get; set; } = [];

    /// <summary>Grows with the number of items.</summary>
    [Authored] public SceneObject? EffectObject { get; set; }

    public void AddCallAnimationEvent(Action? action) => (onCallAnimationEventList ??= []).Add(action);

    [Callable]
    public void OnCallAnimationEvent(int index)
    {
        if (onCallAnimationEventList is null) return;
        if (index >= 0 && index < onCallAnimationEventList.Count) onCallAnimationEventList[index]?.Invoke();
        else Debug.LogWarning("設定されたコールバック数よりも大きい値が設定されています");
    }

    protected override void Destroyed() => onCallAnimationEventList = null;
}
