namespace ONYR.UI.Scenes.Myroom.Menu.Challenge;

public class ChallengeScreenBaseParameter : MyroomScreenParameter
{
    public ChallengeScreenBaseParameter() => isEnableFade = true;
}

/// <summary>A screen of challenges. Its hooks get no parameter when it was opened with one of another kind.</summary>
public abstract class ChallengeScreenBase<T> : GroundedScreenBase where T : ChallengeScreenBaseParameter
{
    protected abstract Task OnChallengeScreenActive(T? parameter);

    protected abstract Task OnChallengeScreenInactive(T? parameter);

    protected sealed override Task SetupAsync(ScreenParameter? parameter) => OnChallengeScreenActive(parameter as T);

    protected sealed override Task ReleaseAsync(ScreenParameter? parameter) => OnChallengeScreenInactive(parameter as T);
}
