namespace ONYR.UI.Scenes.Myroom;

/// <summary>The flow that all enhancements share: find out whether it can be paid, send it, keep its result, and show it.</summary>
public static class Enhancement
{
    private static Player Player => UserData.Player;

    public static int Held(int materialItemId) => Player.GetMaterialItem(materialItemId)?.amount ?? 0;

    public static bool CanPay(Cost cost) =>
        Player.Status!.money >= cost.Money && Player.Status.soul >= cost.Soul && cost.Materials.All(item => Held(item.Key) >= item.Value);

    public static bool CanStart(this IEnhancement operation) => operation.IsAllowed && CanPay(operation.Cost);

    /// <summary>The highest level that can be paid for; the present one when there is none above it.</summary>
    public static int HighestAffordable(int level, int maxLevel, Func<int, Cost> costOf)
    {
        while (level < maxLevel && CanPay(costOf(level + 1))) level++;
        return level;
    }

    /// <summary>After a failure, of which the player has been told, all is as it was and nothing is shown.</summary>
    public static IEnumerator RunAsync(this IEnhancement operation, Action show)
    {
        if (!operation.CanStart()) yield break;
        using var block = CommonUI.BlockInput();
        var call = operation.CreateRequest();
        yield return call;
        if (!call.Succeeded) yield break;
        show();
        // By then whatever is shown blocks touches itself.
        yield return null;
    }

    /// <summary>Keeps what an answer says is left. Items that ran out leave the lists.</summary>
    public static void KeepMaterials(IEnumerable<(int Id, int Amount)>? left)
    {
        foreach (var (id, amount) in left ?? []) Player.UpdateMaterialItemPossessionInfo(id, amount, isOrganize: true);
    }

    /// <summary>None when the player's items are known already.</summary>
    public static IEnumerator? FetchMaterials() => Player.MaterialItemData is null ? Roster.Fetch(GoodsTypeKind.MATERIAL_ITEM) : null;

    /// <summary>What has no further step is out of reach; what has one is available when that could start now.</summary>
    public static IconAvailableLevel Availability(bool hasNextStep, bool canStart) =>
        !hasNextStep ? IconAvailableLevel.INVALID : canStart ? IconAvailableLevel.AVAILABLE : IconAvailableLevel.UNAVAILABLE;

    public static void ShowAvailability<TRecord, TIcon>(this RosterIcon<TRecord, TIcon> icon, IconAvailableLevel level)
        where TRecord : class where TIcon : RosterIcon<TRecord, TIcon>
    {
        (icon.AvailableLevel, icon.IsEnableClick) = (level, level != IconAvailableLevel.INVALID);
        icon.SetIconColor(ResourceSetting.Common.GetIconColorFromAvailableLevel(level));
    }

    /// <summary>Productions are only looked at, so one that the content lacks is left out rather than reported as a failed load.</summary>
    public static bool HasProduction(string name) => !AssetBundleManager.IsMissing(name);

    public static void Fade(this TweenAlpha tween, float from, float to, float delay, float duration)
    {
        (tween.From, tween.To, tween.Delay, tween.Duration) = (from, to, delay, duration);
        tween.PlayAnew();
    }

    /// <summary>Puts a picture into one of a production's slots, if both are there.</summary>
    public static void ShowPicture(this ProductionAnimator? production, int slot, Texture? picture)
    {
        if (production.Exists() && production.Animator.Exists() && production.EffectLinkController.Exists() && picture.Exists())
            production.EffectLinkController.ReplaceUITexture(slot, picture);
    }

    /// <summary>Hands over the scroll that an arousal shows being used up, if the setting names one.</summary>
    public static IEnumerator FindScrollAsync(string settingName, int weaponTypeId, int rarityId, Func<int, IEnumerator> found)
    {
        ArousalScrollData? scroll = null;
        yield return AssetLoader.Instance.LoadAsync<ArousalScrollDataSetting>(settingName, setting =>
            scroll = setting.Exists() ? setting.GetArousalScrollData(weaponTypeId, rarityId) : null);
        if (scroll is not null) yield return found(scroll.itemId);
    }
}
