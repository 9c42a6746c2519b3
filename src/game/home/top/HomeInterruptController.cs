using ONYR.UI.Scenes.Myroom.LoginBonus;

namespace ONYR.UI.Scenes.Myroom.Home;

/// <summary>What opens by itself when the player comes home, one after the other. The home top waits until all of it is over.</summary>
public sealed class HomeInterruptController
{
    private List<HomeInterruptBase>? interruptList;
    private Action? onFinishAllInterrupt;

    public bool IsInterrupt => interruptList is { Count: > 0 };

    /// <summary>Gathers what there is, and opens the first. Nobody asks to hear of the end at present.</summary>
    public void Setup(Action? onFinishAllInterrupt)
    {
        this.onFinishAllInterrupt = onFinishAllInterrupt;
        interruptList = [];
        CheckLoginBonus();
        CheckLuckyBox();
        StartInterrupt();
    }

    public void StartInterrupt()
    {
        if (IsInterrupt) interruptList![0].Execute();
    }

    private void CheckLoginBonus()
    {
        if (UserData.GetHomeDataResponseData?.login_bonus_list is { Length: > 0 } && MasterData.LoginBonusDataList is { Count: > 0 }
            && !RestrictionTarget.IsShutOut)
            Add<HomeInterruptLoginBonus>();
    }

    private void CheckLuckyBox()
    {
        if (HomeApiController.IsUpdatePossessionData()) Add<HomeInterruptLuckyBox>();
    }

    private void Add<T>() where T : HomeInterruptBase, new()
    {
        var member = Util.CreateObject<T>(typeof(T).Name);
        member.Setup(OnFinishInterrupt);
        interruptList!.Add(member);
    }

    public void OnFinishInterrupt()
    {
        interruptList![0].SceneObject.Destroy();
        interruptList.RemoveAt(0);
        if (IsInterrupt) StartInterrupt();
        else onFinishAllInterrupt?.Invoke();
    }
}

/// <summary>One of these occasions. It says once when it is over.</summary>
public abstract class HomeInterruptBase : ComponentBase
{
    protected Action? OnFinishInterrupt { get; private set; }

    public void Setup(Action onFinishInterrupt) => OnFinishInterrupt = onFinishInterrupt;

    public abstract void Execute();
}

/// <summary>The gifts for coming back, in the order of the tables.</summary>
public sealed class HomeInterruptLoginBonus : HomeInterruptBase
{
    public override void Execute()
    {
        DateChangeManager.Instance.IsProcessingDateChange = false;
        if (LoginBonusWindowParameter.Granted() is { Count: > 0 } bonuses)
            StartRoutine(Dialogs.OpenAsync<LoginBonusBetweenWindow>(
                new LoginBonusWindowParameter { dispLoginBonusList = bonuses, onFinish = OnFinishInterrupt }));
        else OnFinishInterrupt?.Invoke();
    }
}

/// <summary>What the player's lucky boxes have brought.</summary>
public sealed class HomeInterruptLuckyBox : HomeInterruptBase
{
    public override void Execute() => StartRoutine(ShowAll());

    private IEnumerator ShowAll()
    {
        foreach (var box in Array.FindAll(UserData.GetHomeDataResponseData?.luckybox_bonus_list ?? [], box => box.receive_flag))
            yield return LuckyBoxRewardWindow.ShowAsync(box.luckybox_id, box.times, box.possession_max_count_flag);
        OnFinishInterrupt?.Invoke();
    }
}
