using static ONYR.UI.Scenes.Myroom.Gacha.Const.GachaConst;

namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>Small steps that several of the gacha's views take.</summary>
internal static class GachaParts
{
    /// <summary>A copy of one of the gacha's templates.</summary>
    public static T Make<T>(string path, SceneObject parent) where T : Component => ObjectLoader.Instantiate<T>(LOADER_NAME, path, parent)!;

    public static T MakeItem<T>(string name, SceneObject parent) where T : Component => Make<T>(GACHA_PAGE_ITEM_PATH + name, parent);

    /// <summary>At once, so that no table or pager counts a child that is about to go.</summary>
    public static void DestroyChildren(this SceneObject parent) => ComponentBase.DestroyImmediate(parent.Children);

    /// <summary>Plays a tween from its start with new values.</summary>
    public static void Run<T>(this Tween<T> tween, T from, T to, float delay, float duration, Action? onFinish = null)
    {
        (tween.From, tween.To, tween.Delay, tween.Duration) = (from, to, delay, duration);
        tween.Finished.Set(() => onFinish?.Invoke());
        tween.PlayAnew();
    }

    public static void ShowTicket(this TextureLoader loader, int ticketId)
    {
        loader.DrawSize = new(TICKET_ICON_SIZE);
        WantedPicture.Show(loader, ImageResourceSetting.Goods.MaterialItem.GetMaterialItemGachaTicketThumbName(ticketId));
    }

    public static string IntroductionOf(MasterUnitData unit) =>
        SoundResourceSetting.VOICE.GetIntroductionVoiceDataName(unit.voice_character_id, VoiceCategory.SecondCategory.NEW_UNIT_GET);

    public static string TypeIconOf(MasterWeaponData weapon) =>
        ImageResourceSetting.Arms.Weapon.GetWeaponTypeIconName(weapon.attribute_id, weapon.weapon_type_id);

    /// <summary>None for the id 0, which stands for "this is no unit".</summary>
    public static MasterUnitData? UnitOf(int id) => id == RESULT_INVALID_ID ? null : MasterData.Unit.Get(id);

    public static MasterWeaponData? WeaponOf(int id) => id == RESULT_INVALID_ID ? null : MasterData.Weapon.Get(id);

    public static int? RarityOf(ExecuteGachaResponseData.ReceiveData item) =>
        UnitOf(item.unit_id)?.rarity_id ?? WeaponOf(item.weapon_id)?.rarity_id;
}
