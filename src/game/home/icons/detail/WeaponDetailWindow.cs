namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>A master weapon, when one is given, is shown alone; otherwise the owner's weapon.</summary>
public sealed class WeaponDetailWindowParameter : WindowParameterBase
{
    public MasterWeaponData? masterWeapon { get; set; }
    public UserWeaponData? userWeapon { get; set; }
    public Player? ownerPlayer { get; set; }
    public WeaponDetailWindowOption option { get; set; } = new();
}

public sealed class WeaponDetailWindow : RosterDetailWindow<UserWeaponData, WeaponIconExtension>
{
    private const string NothingText = "表示対象となる ユーザー or マスターの武器データが指定されていません。";

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        var asked = (WeaponDetailWindowParameter)parameter!;
        var (option, record) = (asked.option, asked.masterWeapon is null ? asked.userWeapon : null);
        return Open(new(option.baseDepth, option.depthOffset, (int)option.firstViewPageType + 1)
        {
            IsMaxLevel = option.isMaxLevelDisplay,
            IsEndless = option.isEnableLoopScroll,
            HasCloseButton = option.isCloseButtonActive,
            HasBackground = option.isBackgroundWindowActive,
            GreysUnknownForm = option.isUseArousalButtonGrayOutPrecess,
            HasFavorite = option.isShowFavoriteButton,
            HasBuildup = option.isEnableWeaponBuildup,
            HasArousalOnTop =
                option.isEnableArousalOnTopPage,
            HasDataPage = option.isEnableWeaponDataPage,
            HasArousalOnDataPage = option.isEnableArousalOnWeaponDataPage,
            OnFavorite = option.onUpdateFavoriteState,
            OnClose = option.onCloseDetailWindow,
        }, asked.masterWeapon?.weapon_id ?? record?.weapon_id ?? throw new ArgumentException(NothingText), record, asked.ownerPlayer);
    }

    protected override (int Normal, int Aroused)? FormsOf(int masterId) =>
        MasterData.GetWeaponArousalDataFormBeforeWeaponId(MasterData.Weapon[masterId].base_weapon_id) is { after_weapon_id: > 0 } row
            ? (row.before_weapon_id, row.after_weapon_id) : null;

    protected override IEnumerator? RefreshDictionary() => !UserData.isUpdateUserWeapon && UserData.DictionaryWeaponList is not null ? null
        : DictionaryApiClient.GetWeaponList(answer =>
            (UserData.DictionaryWeaponList, UserData.isUpdateUserWeapon) = ([.. answer.base_weapon_list ?? []], false));

    protected override bool IsInDictionary(int normalId) =>
        UserData.DictionaryWeaponList?.Find(line => line.base_weapon_id == normalId)?.weapon_list?.LastOrDefault(form =>
            form.weapon_id != normalId)?.display_flag ?? true;

    protected override void ShowMaster(StatusDisplay<UserWeaponData, WeaponIconExtension> panel, int masterId, bool isMaxLevel)
    {
        var weapon = MasterData.Weapon[masterId];
        var (level, limitBreak) = (MasterData.Rarity[weapon.rarity_id].weapon_max_level, OnyrConst.Weapon.LimitBreak.MaxLimitBreakLevel);
        if (!isMaxLevel) ((WeaponStatusDisplay)panel).Setup(weapon);
        else panel.Setup(UserWeaponData.CreateTemporaryWithAbility(masterId, level, 0, limitBreak), null);
    }
}
