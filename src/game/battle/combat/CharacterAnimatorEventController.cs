using ONYR.Presentation;

namespace ONYR.UI.Utility.Battle;

/// <summary>Takes the animation events of characters, and names the effects that those play.</summary>
public class CharacterAnimatorEventController : AnimatorEventController
{
    [Authored] public List<string> EffectNameList { get; set; } = [];
}
