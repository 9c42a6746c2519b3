/*
 * Plays the animator's Rotation state each time the component is enabled.
 */
namespace ONYR.UI.Utility.Load;

/// <summary>Turns while something loads.</summary>
public sealed class LoadingCharacter : ComponentBase
{
    protected override void OnEnabled() => GetComponent<Animator>()!.Play("Rotation");
}
