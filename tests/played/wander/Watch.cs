using System;
using System.Collections.Generic;
using System.Linq;
using Engine.Extensions;
using ONYR.Data.DataCache;
using ONYR.Engine;
using ONYR.Server;
using ONYR.Server.Chat;
using ONYR.Server.Players;
using ONYR.UI.Common;
using ONYR.UI.Common.Base;
using ONYR.UI.Scenes.Myroom;
using ONYR.UI.Scenes.Myroom.Chat.Const;
using ONYR.UI.Scenes.Myroom.GachaProduction;
using ONYR.UI.Scenes.Myroom.Present;

namespace ONYR.Tests.Wander;

/// <summary>What must never last in a running game, whatever its player does.</summary>
internal sealed class Watch(GameServer server)
{
    /// <param name="patience">For how many seconds it may be so.</param>
    /// <param name="find">Tells what is wrong now; nothing while all is well.</param>
    private sealed class Rule(double patience, Func<List<Touchable>, string?> find)
    {
        private string fault = "";
        private double since;

        public string? Break(List<Touchable> targets, bool isStalled)
        {
            var (now, found) = (Clock.UnscaledTime, find(targets) ?? "");
            // The game may wait for an answer as long as there is none.
            if (found != fault || found.Length == 0 || isStalled) (fault, since) = (found, now);
            return found.Length > 0 && now - since >= patience ? $"{found} ({now - since:0} s)" : null;
        }
    }

    private readonly Rule[] rules =
    [
        // The way from the title into the home's first window may take longer on a slow disk, but no scene alone does.
        new(20, targets => IsFight || targets.Exists(target => !target.IsCurtain) ? null
            : $"Nothing can be touched in {World.Current.Scenes.Active.Name}."),
        new(20, targets => NavigationHelper.IsTransition() && !IsAsked ? "A change never ends, so that the back key is dead." : null),
        new(0, _ => World.Current.Scenes.Find<NavigationScreen>().Count > 1 ? "Two screens lie on each other." : null),
        new(5, _ => NavigationHelper.IsTransition() ? null : FindStray()),
        new(5, targets => NavigationHelper.IsTransition() ? null : FindUnseen(targets)),
        new(20, _ => IsMenu && DateChangeManager.Instance.IsProcessingDateChange && !IsAsked ? "Nobody is told of a new day." : null),
        // A call or a presentation may be under way. What still differs after that has been lost or doubled.
        new(20, _ => FindLoss(server)),
        new(6, targets => FindWrongMark(targets, server)),
    ];

    /// <summary>Fights can be played without touching anything that has a place.</summary>
    private static bool IsFight => NavigationHelper.CompareScene(SceneType.BIG_BATTLE_SCENE);

    private static bool IsMenu => NavigationHelper.CompareScene(SceneType.MYROOM_SCENE);

    /// <summary>A dialog beside the navigator waits for an answer.</summary>
    private static bool IsAsked => World.Current.Scenes.Find<UnmanagedWindowBase>().Exists(window => window.State == WindowState.Active);

    public string? Look(List<Touchable> targets)
    {
        var isStalled = server.Connection is Connection.StalledCalls or Connection.StalledDownloads;
        return rules.Select(rule => rule.Break(targets, isStalled)).FirstOrDefault(fault => fault is not null);
    }

    private static string? FindStray()
    {
        var open = NavigationHelper.OpenWindows.ToHashSet();
        return World.Current.Scenes.Find<NavigationWindow>().Find(window => !open.Contains(window)) is NavigationWindow stray
            ? $"{stray.GetType().Name} is there, but nobody has opened it." : null;
    }

    private static string? FindUnseen(List<Touchable> targets)
    {
        foreach (var target in targets)
            if (!target.IsCurtain && OwnerOf(target.Area) is ComponentBase owner
                && !owner.GetComponentsInChildren<Engine.Widget>().Any(IsSeen))
                return $"{owner.GetType().Name} can't be seen, but takes touches.";
        return null;
    }

    private static ComponentBase? OwnerOf(TouchArea area) =>
        area.GetComponentInParent<FooterBrushMenuBase>() is FooterBrushMenuBase menu ? menu
        : area.GetComponentInParent<NavigationObject>() is NavigationObject view ? view
        : area.GetComponentInParent<UnmanagedWindowBase>();

    private static bool IsSeen(Engine.Widget widget)
    {
        if (!widget.Enabled || widget.GetType() == typeof(Engine.Widget)) return false;
        for (var at = widget.SceneObject; at.Exists(); at = at.Parent)
            if (at.GetComponent<Engine.Widget>() is { Alpha: < 0.05f } || at.GetComponent<Panel>() is { Alpha: < 0.05f }) return false;
        return true;
    }

    private static string? FindLoss(GameServer server)
    {
        // The way from the title to the home loads all anew, and so does the way out of the present box. A draw is paid at its result.
        var isShown = IsMenu && !NavigationHelper.CompareScreen<PresentScreen>()
            && !NavigationHelper.CompareScreen<GachaProductionScreen>();
        return isShown && Ledger.Difference(server) is { Length: > 0 } difference ? "Client and server disagree. " + difference : null;
    }

    /// <summary>The marks on the ways to the friends and to the chat. Here only the player's own deeds change them.</summary>
    private static string? FindWrongMark(List<Touchable> targets, GameServer server)
    {
        if (!IsMenu || IsAsked || NavigationHelper.IsTransition() || UserData.Player.Status is not { user_id: var player }) return null;
        var (isAsked, hasNews) = server.With(store => (new Friends(store, player).Received.Any(),
            ((ChatRoomType[])[ChatRoomType.GROUP, ChatRoomType.FRIEND]).Any(new ChatRooms(store, player).HasNews)));
        var menus = ((string[])["Menu", "MenuButton"]).SelectMany(World.Current.Scenes.FindObjects);
        // An open chat changes its own mark.
        var chats = targets.Where(target => target.Name.EndsWith("/OpenChat")).Select(target => target.Area.SceneObject);
        return menus.Any(menu => IsWrong(menu, isAsked)) ? "The menu's mark is wrong."
            : chats.Any(chat => IsWrong(chat, hasNews)) ? "The chat's mark is wrong." : null;

        static bool IsWrong(SceneObject button, bool isDue) =>
            button.ActiveInHierarchy && button.Find("Badge") is SceneObject mark && mark.ActiveSelf != isDue;
    }
}
