namespace ONYR.UI.Utility.Battle;

/// <summary>The one way to show a number for a hit, a heal or slip damage.</summary>
public sealed partial class HitUIManager : SingletonComponentBase<HitUIManager>
{
    [Authored] private DamagePointUIManager DamagePointUIManager { get; set; } = null!;

    /// <summary>A hit on a character. Of other players' hits only the critical ones show that were not resisted.</summary>
    public void ShowDamagePoint(
        ObjectController? attacker, Vector3 headPosition, Vector3 bodyPosition, ColorType colorType, DamageData damageData)
    {
        var isWorthShowing = damageData.isCritical && damageData.attributeCompatibility != AttributeCompatibility.DISADVANTAGES;
        if (attacker is BattlePlayerController { isUser: false } && !isWorthShowing) return;
        var isGiven = attacker is BattlePlayerController;
        // The number's look is written into its record, and the hit itself still goes to the others.
        var shown = damageData with { damagePointType = isGiven ? DamagePointType.GIVE : DamagePointType.RECEIVE };
        DamagePointUIManager.RunDamagePointUI(isGiven ? headPosition : bodyPosition, shown, colorType);
    }

    /// <summary>A number that no attack has made.</summary>
    public void ShowDamagePoint(Vector3 position, ColorType colorType, int point) =>
        ShowPlain(position, colorType, point, DamagePointType.NONE);

    public void ShowHealDamagePoint(Vector3 position, ColorType colorType, int point) =>
        ShowPlain(position, colorType, point, DamagePointType.HEAL);

    public void ShowDamagePointToGimmick(Vector3 headPosition, ColorType colorType, DamageData damageData) =>
        DamagePointUIManager.RunDamagePointUI(headPosition, damageData with { damagePointType = DamagePointType.GIVE }, colorType);

    private void ShowPlain(Vector3 position, ColorType colorType, int point, DamagePointType type) =>
        DamagePointUIManager.RunDamagePointUI(position, new() { value = point, attackType = -1, damagePointType = type }, colorType);
}
