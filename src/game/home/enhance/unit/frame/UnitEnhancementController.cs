using static ONYR.UI.Common.Base.ScreenParameterBase;

namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>One unit's enhancement: shows what it would bring and cost, asks, sends it, and leads to its production.</summary>
public abstract class UnitEnhancementController<TOperation, TWindow> : ComponentBase where TOperation : UnitEnhancement
    where TWindow : WindowBase
{
    private UnitBuildupScreenParameterBase screenParam = new();

    /// <summary>Shown while there is a further step; and when the unit has had all that it can have.</summary>
    [Authored] private SceneObject OpenObj { get; set; } = null!;
    [Authored] private SceneObject MaxObj { get; set; } = null!;
    [Authored] private SoulDisplay PossessionSoulDisplay { get; set; } = null!;
    [Authored] private SoulDisplay NeedSoulDisplay { get; set; } = null!;
    [Authored] private Button DecisionButton { get; set; } = null!;

    protected TOperation Operation { get; private set; } = null!;
    protected static Player Player => UserData.Player;

    /// <summary>The list from which the unit is chosen.</summary>
    protected abstract ScreenType Mode { get; }
    protected abstract UnitBuildupProductionScreenType ProductionType { get; }

    public void UpdateNeedSoulLabel(int soul)
    {
        NeedSoulDisplay.Setup(soul);
        NeedSoulDisplay.SetLabelColor(Player.Status!.soul < soul ? OnyrSetting.TEXT_COLOR_RED : OnyrSetting.TEXT_COLOR_BLACK);
    }

    [Callable]
    public void OnClickDecisionButton()
    {
        if (!Operation.CanStart()) return;
        var question = CreateQuestion();
        question.disableBackKey = false;
        NavigationHelper.GoToWindow<TWindow>(question);
    }

    /// <summary>A unit that is done is no longer chosen in the list.</summary>
    [Callable]
    public void OnClickGoBackButton()
    {
        if (screenParam.goBackScreenParam is UnitBuildupBaseSelectScreenParameter list && list.screenType == Mode
            && !Operation.HasNextStep)
            list.selectUserUnitId = 0;
        if (screenParam.TryGoBack()) return;
        NavigationHelper.GoToScreen<UnitBuildupBaseSelectScreen>(
            new UnitBuildupBaseSelectScreenParameter
            {
                screenType = Mode,
                isEnableTips = false,
                transitionType = ScreenTransitionType.BACK,
            });
    }

    public abstract void Release();

    protected abstract WindowParameterBase CreateQuestion();

    /// <summary>After a success: adds what the production and the return from there are to announce.</summary>
    protected virtual void Announce(UnitBuildupProductionScreenParameter production) { }

    protected void Begin(TOperation operation, UnitBuildupScreenParameterBase parameter)
    {
        (Operation, screenParam) = (operation, parameter);
        OpenObj.SetActive(operation.HasNextStep);
        MaxObj.SetActive(!operation.HasNextStep);
        PossessionSoulDisplay.Setup(Player);
        ShowCost();
    }

    protected void ShowCost()
    {
        UpdateNeedSoulLabel(Operation.Cost.Soul);
        DecisionButton.SetEnableEx(Operation.CanStart());
    }

    /// <summary>The player has said yes. Nothing remembers that: after a failure he is asked anew.</summary>
    protected void Agreed(Func<Task> execute)
    {
        StartRoutine(Steps());

        IEnumerator Steps()
        {
            using var block = CommonUI.BlockInput();
            yield return NavigationHelper.WaitCloseWindow<TWindow>();
            yield return execute();
        }
    }

    protected Task Execute()
    {
        var production = new UnitBuildupProductionScreenParameter
        {
            buildupScreenType = ProductionType,
            beforeUnitData = Operation.Before,
            afterUnitData = Operation.After,
            goBackScreenParam = screenParam,
            isEnableFade = true,
            isEnableTips = false,
        };
        return new(Operation.RunAsync(() =>
        {
            (screenParam.transitionType, screenParam.isEnableFade, screenParam.isEnableTips) = (ScreenTransitionType.BACK, false, false);
            Announce(production);
            NavigationHelper.GoToScreen<UnitBuildupProductionScreen>(production);
        }));
    }
}
