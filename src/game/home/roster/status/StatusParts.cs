namespace ONYR.UI.Scenes.Myroom;

/// <summary>Fills the parts of a status display that its template has.</summary>
internal static class StatusParts
{
    public static void Show(this Sprite? sprite, string name)
    {
        if (sprite.Exists()) sprite.SetSpriteName(name);
    }

    /// <summary>After icons have come or gone, all switch in step again.</summary>
    public static void GatherAndRestart(this InfomationSwitchAnimationController? switching)
    {
        if (!switching.Exists()) return;
        switching.Setup(null);
        switching.RestartAnimation();
    }

    /// <summary>The icon at an anchor; an empty one is made when there is none.</summary>
    public static T? IconOfItsOwn<T>(this SceneObject? anchor) where T : Component =>
        !anchor.Exists() ? null : anchor.GetComponentInChildren<T>(includeInactive: true) ?? ObjectFactory.Icon.Create<T>(anchor);

    /// <summary>The sprite repeats its star.</summary>
    public static void ShowRarity(this Sprite? star, int rarityId)
    {
        if (star.Exists()) star.Width = (int)star.NaturalSize.X * rarityId;
    }

    public static void Show(this TextureLoader? loader, string name)
    {
        if (loader.Exists()) WantedPicture.Show(loader, name);
    }

    /// <summary>The unit's skills; lines that are left over hide.</summary>
    public static void Show(this IReadOnlyList<SkillStatusDisplay> lines, int unitId)
    {
        if (lines.Count == 0) return;
        var skills = MasterData.CreateSkillListFromUnitId(unitId);
        for (var i = 0; i < lines.Count; i++)
        {
            lines[i].IsActive = i < skills.Count;
            if (i < skills.Count) lines[i].Setup(skills[i]);
        }
    }
}
