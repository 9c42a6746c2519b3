/*
 * Holds the display parts that the profile controllers share. A derived class fills them in its
 * own setup, calls ShowWeapon if there is a weapon, and supplies WeaponDetail for the window that
 * a long press on the icon opens. Release frees the unit display and the weapon picture.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>What every profile shows: the player, the leading unit, its weapon, and the battle type.</summary>
public abstract class ProfileCard : ComponentBase
{
    private const int PictureSize = 92, PictureDepth = 2;

    public const string WEAPON_LEVEL_TEXT_FORMAT = "Lv.{0}", BATTLE_TYPE_TEXT_FORMAT = "{0}タイプ";

    [Authored] protected PlayerStatusDisplay PlayerStatus { get; private set; } = null!;
    [Authored] protected UnitStatusDisplay UnitDataStatusDisplay { get; private set; } = null!;
    [Authored] protected Label MainTypeValueLabel { get; private set; } = null!;
    [Authored] private TextureLoader? WeaponTextureLoader { get; set; }
    [Authored] private RarityFrame WeaponFrame { get; set; } = null!;
    [Authored] private Label WeaponLevelLabel { get; set; } = null!;
    [Authored] private OnyrHoldButton HoldButton { get; set; } = null!;

    /// <summary>None when there is no weapon to tell about.</summary>
    protected abstract WeaponDetailWindowParameter? WeaponDetail { get; }

    public void OnWeaponIconHoldPress()
    {
        OnyrSound.Instance.PlaySE(OutGameSEKind.ICON_HOLD_PRESS);
        // WeaponDetail is read at the press, so the window gets the weapon of that moment. With
        // none, or during a transition, only the sound plays.
        if (NavigationHelper.IsExistTransitionObject() || WeaponDetail is not { } parameter) return;
        parameter.disableBackKey = false;
        NavigationHelper.GoToWindow<WeaponDetailWindow>(parameter);
    }

    public virtual void Release()
    {
        UnitDataStatusDisplay.Release();
        WantedPicture.Release(WeaponTextureLoader);
    }

    /// <summary>
    /// An unknown id gives an empty text instead of an exception.
    /// </summary>
    protected static string TypeName(int battleTypeId) =>
        MasterData.BattleType.TryGetValue(battleTypeId, out var type) ? string.Format(BATTLE_TYPE_TEXT_FORMAT, type.name) : "";

    /// <summary>
    /// Also connects the hold button, so a press does nothing through this class until a weapon has
    /// been shown. Level 12 reads "Lv.12".
    /// </summary>
    protected void ShowWeapon(UserWeaponData weapon)
    {
        WeaponTextureLoader.Show(ImageResourceSetting.Weapon.GetWeaponThumbTextureName(weapon.weapon_id));
        WeaponFrame.Show(MasterData.Weapon[weapon.weapon_id].rarity_id, PictureSize, PictureDepth);
        WeaponLevelLabel.Text = string.Format(WEAPON_LEVEL_TEXT_FORMAT, weapon.level);
        (HoldButton.OnHoldPress, HoldButton.IsPressedKeepIfHoldDetect) = (OnWeaponIconHoldPress, false);
    }
}
