/*
 * Drives the home screen's footer from its template: which button is lit, how its small menus open
 * and close, how it slides in and out, and how a pressed button looks. The tests call the footer's
 * own click methods or the back key and step frames until a menu has settled. WaitFor tells when a
 * menu is at rest, open or closed, and Lit reads the lit buttons back from their sprites.
 */
using System;
using System.Linq;
using Engine.Extensions;
using ONYR.Engine;
using ONYR.UI.Common.Base;
using ONYR.UI.Common.Window;
using ONYR.UI.Scenes.Myroom;
using Xunit;

namespace ONYR.Tests;

public sealed class FooterTests : IDisposable
{
    private readonly GameScreens game = new();
    private readonly Footer footer = BuiltIn.Load<SceneObject>("Home/Footer")!.Instantiate(CommonUI.WindowRootTransform)
        .GetComponent<Footer>()!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheButtonOfTheScreenLightsUpAgainAfterASmallMenu()
    {
        footer.SetActiveButton(Footer.ButtonType.HOME);
        footer.OnClickDeparture();
        WaitFor<FooterBigBattleBrushMenu>(isOpen: true);
        game.World.Frames(3);
        Assert.True(CommonUI.IsInputBlocked, "A double click would close the menu again.");
        // The method is called directly and so gets through the input block that was just checked.
        // Opening the second menu has to close the first.
        footer.OnClickBuildup();
        WaitFor<FooterBuildupBrushMenu>(isOpen: true);
        WaitFor<FooterBigBattleBrushMenu>(isOpen: false);
        Assert.Equal("Buildup", Lit());
        game.World.Until(() => !CommonUI.IsInputBlocked, "the end of the double click");
        NavigationHelper.Instance.OnBackKey();
        // The back key closes the menu, and the light must return to the button that was set
        // before either menu opened.
        game.World.Until(() => Lit() == "ToHome", "the light of the screen's button");
        WaitFor<FooterBuildupBrushMenu>(isOpen: false);
    }

    [Fact]
    public void AScreenWithoutALightGetsNoneFromWhatLayOverIt()
    {
        footer.SetActiveButton(Footer.ButtonType.BUILDUP);
        OpenAndCloseRaidMenu();
        Assert.Equal("Buildup", Lit());
        footer.SetActiveButton(Footer.ButtonType.NONE);
        // Buildup was lit earlier, so this would bring its light back if NONE didn't count as a
        // state to return to.
        footer.PrevButtonActive();
        Assert.Equal("", Lit());
        OpenAndCloseRaidMenu();
        Assert.Equal("", Lit());

        void OpenAndCloseRaidMenu()
        {
            footer.OnClickDeparture();
            WaitFor<FooterBigBattleBrushMenu>(isOpen: true);
            // The back key is pressed only when the block has ended, as the menu is already at
            // rest before that.
            game.World.Until(() => !CommonUI.IsInputBlocked, "the end of the double click");
            NavigationHelper.Instance.OnBackKey();
            WaitFor<FooterBigBattleBrushMenu>(isOpen: false);
        }
    }

    [Fact]
    public void AFooterThatSlidesOutCanBeCalledBack()
    {
        footer.IsActive = true;
        game.World.Seconds(0.5f);
        footer.IsActive = false;
        game.World.Frames(3);
        // IsActive tells the wish and changes at once, while the object stays active until it has
        // slid out.
        Assert.Equal((false, true), (footer.IsActive, footer.SceneObject.ActiveSelf));
        footer.IsActive = true;
        // A full second passes, so that an end of the broken-off slide would show itself by hiding
        // the footer.
        game.World.Seconds(1);
        Assert.True(footer.SceneObject.ActiveSelf);
        footer.IsActive = false;
        game.World.Until(() => !footer.SceneObject.ActiveSelf, "the hidden footer");
    }

    [Fact]
    public void OneButtonAtATimeShowsThatItIsPressed()
    {
        var (deck, gacha) = (Face("Formation"), Face("Gacha"));
        footer.SetActiveButton(Footer.ButtonType.GACHA);
        // Both are pressed, but Gacha is the lit button and keeps its sprite; only the other one
        // shows the press and shrinks.
        deck.OnPress(true);
        gacha.OnPress(true);
        game.World.Seconds(0.2f);
        Assert.Equal(("footer_button_pressed", "footer_button_on"), (deck.NormalSprite, gacha.NormalSprite));
        Assert.True(deck.Transform.LocalScale.X < 1);
        // The start of a drag takes the press back without a release: the plain sprite and the
        // full scale return.
        deck.OnDragStart();
        game.World.Seconds(0.2f);
        Assert.Equal(("footer_button", "footer_button_on", 1), (deck.NormalSprite, gacha.NormalSprite, deck.Transform.LocalScale.X));

        Button Face(string name) => footer.SceneObject.Find($"Production/{name}/Face")!.GetComponent<Button>()!;
    }

    /// <summary>
    /// Inactive objects are searched too, since a closed menu may be hidden. A menu that doesn't
    /// exist never fits, so isOpen: false waits for a closed menu and not for a missing one.
    /// </summary>
    private void WaitFor<T>(bool isOpen) where T : FooterBrushMenuBase
    {
        game.World.Until(() => Menu() is { IsPlaying: false } menu && menu.IsOpen == isOpen, typeof(T).Name);

        T? Menu() => footer.SceneObject.GetComponentsInChildren<T>(includeInactive: true).FirstOrDefault();
    }

    /// <summary>
    /// Two sprite names count as lit. The face's parent gives the name; no light gives "", and two
    /// lights at once would give two names and fail the comparison.
    /// </summary>
    private string Lit() => string.Join(' ', footer.SceneObject.GetComponentsInChildren<Button>()
        .Where(button => button.NormalSprite is "footer_button_on" or "footer_main_pressed")
        .Select(button => button.SceneObject.Parent!.Name));
}
