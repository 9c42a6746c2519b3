namespace ONYR.UI.Scenes.Myroom;

/// <summary>A row of stars, followed by those that an arousal would add.</summary>
public sealed class RarityIconData
{
    [Authored] public Sprite BaseRarityIconSprite { get; set; } = null!;
    [Authored] public Sprite DifferenceRarityIconSprite { get; set; } = null!;

    /// <summary>Both sprites begin at their left edge.</summary>
    public void Show(int baseRarity, int difference, RarityIconType differenceType)
    {
        var (stars, added) = (BaseRarityIconSprite, DifferenceRarityIconSprite);
        (stars.Enabled, added.Enabled) = (baseRarity > 0, difference > 0);
        added.SetSpriteName(ImageResourceSetting.Other.GetRarityIconSpriteNameFromIconType(differenceType));
        stars.ShowRarity(baseRarity);
        added.ShowRarity(difference);
        added.Transform.LocalPosition = stars.Transform.LocalPosition + new Vector3(baseRarity * stars.NaturalSize.X, 0, 0);
    }
}
