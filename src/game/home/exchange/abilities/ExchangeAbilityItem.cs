/*
 * Puts the ability's explanation, which ExchangeAbilityContent assigns for each row, on its label.
 */
namespace ONYR.UI.Scenes.Myroom.Exchange;

/// <summary>One ability in the list.</summary>
public sealed class ExchangeAbilityItem : ComponentBase
{
    [Authored] private Label AbilityLabel { get; set; } = null!;

    public string AbilityLabelText { set => AbilityLabel.Text = value; }
}
