/*
 * Writes four values to their labels, pairing them by position, with a plus in front when
 * IsPlusSymbol is set.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>The labels of the four values.</summary>
public sealed class StatusLabel
{
    public const string PLUS_SYMBOL_TEXT = "+";

    [Authored] public Label? HpLabel { get; set; }
    [Authored] public Label? OffenseLabel { get; set; }
    [Authored] public Label? DefenseLabel { get; set; }
    [Authored] public Label? SpecialLabel { get; set; }
    [Authored] public bool IsPlusSymbol { get; set; }

    /// <summary>In the order of the values' kinds.</summary>
    public Label? this[int index] => index switch { 0 => HpLabel, 1 => OffenseLabel, 2 => DefenseLabel, 3 => SpecialLabel, _ => null };

    /// <summary>
    /// A null status leaves the labels with the text they had; it does not clear them.
    /// </summary>
    public void SetStatus(ClientDeckData.BasicStatus? status)
    {
        if (status is not null) SetStatus(status.Hp, status.Offense, status.Defense, status.Special);
    }

    public void SetStatus(int hp, int offense, int defense, int special)
    {
        // The order must be that of the indexer, as the loop uses one index for both. With
        // IsPlusSymbol, 120 becomes "+120" and 0 becomes "+0".
        ReadOnlySpan<int> values = [hp, offense, defense, special];
        for (var i = 0; i < values.Length; i++) this[i].Write($"{(IsPlusSymbol ? PLUS_SYMBOL_TEXT : "")}{values[i]}");
    }
}
