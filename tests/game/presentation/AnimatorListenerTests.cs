/*
 * Shows and hides a card that is animated by the Window controller and collects what two kinds of
 * listener report. It pins that each change of state is told once, and that the card stays active
 * until its closing animation is over. Make assembles the card, and the callbacks write into one
 * shared list.
 */
using System;
using System.Collections.Generic;
using ONYR.Engine;
using ONYR.Presentation;
using ONYR.Testing;
using ONYR.UI.Utility.Battle;
using Xunit;

namespace ONYR.Tests;

public sealed class AnimatorListenerTests
{
    [Fact]
    public void ListenersTellEachChangeOnce_AndAnObjectGoesAfterItsLastAnimation()
    {
        using var world = new HeadlessWorld();
        var told = new List<string>();
        var (simple, helper, shown) = Make(world);
        (simple.observeState, simple.StateEnter) = (true, (_, state, _) => told.Add("listener " + state.Name));
        helper.StateEnter = (_, state, _) => told.Add("helper " + state.Name);
        helper.StateExit = (_, state, _) => told.Add("after " + state.Name);
        shown.Active();
        world.Seconds(1);
        shown.InActive();
        // InActive merely starts the closing animation, so the card is still there right after the
        // call.
        Assert.True(shown.IsActive);
        world.Until(() => !shown.IsActive, "its end");
        // Sorted because the order among listeners is not under test; a change told twice would
        // still show as an extra entry. The bare "after " comes from leaving a state without a
        // name.
        told.Sort(StringComparer.Ordinal);
        Assert.Equal(
            ["after ", "after Active", "helper Active", "helper Inactive", "listener Active", "listener Inactive"], told);
    }

    private static (SimpleAnimatorListener, AnimationControlHelper, ActiveAnimationController) Make(HeadlessWorld world)
    {
        var card = SceneObject.Detached("Card");
        // Inactive and outside the scene until all components are on it; the parent comes last.
        card.SetActive(false);
        card.AddComponent<Panel>();
        card.AddComponent<Animator>().Controller = BuiltIn.Load<AnimatorController>("Animations/Window");
        var made = (card.AddComponent<SimpleAnimatorListener>(), card.AddComponent<AnimationControlHelper>(),
            card.AddComponent<ActiveAnimationController>());
        card.SetParent(world.Make<Panel>().SceneObject);
        return made;
    }
}
