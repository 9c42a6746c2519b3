/*
 * Opens and closes the screen with the player's own profile. On activation it gathers the player,
 * the current deck and its main weapon from the cached user data and hands them to
 * PlayerInfoScreenController, while the background loads. On leaving it clears and releases what
 * was set up.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>Whoever opens the screen leaves these values empty: it always shows the player's own.</summary>
public sealed partial class PlayerInfoScreenParameter : ScreenParameterBase
{
    public Player ownerPlayer { get; set; } = null!;
    public UserDeckData? userDeck { get; set; }
    public UserWeaponData? userWeapon { get; set; }
}

/// <summary>The player's own profile.</summary>
public sealed class PlayerInfoScreen : MyroomScreenBase
{
    [Authored] private TextureLoader BgTextureLoader { get; set; } = null!;
    [Authored] private string BgTextureName { get; set; } = "";
    [Authored] private PlayerInfoScreenController PlayerInfoScreenCtrl { get; set; } = null!;

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        OnyrSound.Instance.PlayBGM(SoundResourceSetting.BGM.OutGame.PlayerInfoScreen());
        MyroomUI.Footer.SetActiveButton(Footer.ButtonType.NONE);
        var (player, deck) = (UserData.Player, UserData.Player.GetCurrentDeckData());
        // The parameter passed to the screen isn't read for this. Without a deck the weapon is
        // looked up under id 0, and the controller takes a null weapon as none.
        PlayerInfoScreenCtrl.Setup(new()
        {
            ownerPlayer = player,
            userDeck = deck,
            userWeapon = player.GetWeaponData(deck?.main_user_weapon_id ?? 0)
        });
        // Activation waits for the base's task and the background together.
        return WhenAllTask(base.OnScreenActive(parameter)!, new Task(BgTextureLoader.LoadAsync(BgTextureName)));
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter)
    {
        PlayerInfoScreenCtrl.Clear();
        PlayerInfoScreenCtrl.Release();
        BgTextureLoader.Release();
        return base.OnScreenInactive(parameter);
    }

    protected override bool OnBackKey()
    {
        // The back key takes the same way as the header's back button.
        MyroomUI.ScreenTitleHeader.OnClickBack();
        return false;
    }
}
