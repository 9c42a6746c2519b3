using ONYR.Presentation;

namespace ONYR.Tools;

/// <summary>Joins the parts of productions and pagers that nothing in the game needs at present, to show them at work.</summary>
public sealed class ProductionPartsGallery : MenuViewer
{
    private int word;

    /// <summary>The arrow that comes and goes beside the other one.</summary>
    [Authored] private SceneObject Arrow { get; set; } = null!;
    [Authored] private SimpleAnimatorListener Card { get; set; } = null!;
    [Authored] private Label CardState { get; set; } = null!;
    [Authored] private EffectLinkController Words { get; set; } = null!;
    [Authored] private EffectLinkBinder Later { get; set; } = null!;

    protected override void Opened()
    {
        base.Opened();
        (Card.observeState, Card.StateEnter) = (true, (_, state, _) => CardState.Text = state.Name);
    }

    [Callable] private void SwitchArrow() => Arrow.SetActive(!Arrow.ActiveSelf);
    [Callable] private void PlayLater() => Later.SetupResourceFromAB();
    [Callable] private void ChangeWord() => Words.SetTextTemporary(0, word = (word + 1) % Words.TemporaryString.Length);
}
