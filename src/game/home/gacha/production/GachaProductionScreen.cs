using ONYR.UI.Scenes.Myroom.GachaProduction.Logic;
using static ONYR.Data.WebAPI.Gacha.Response.ExecuteGachaResponseData;

namespace ONYR.UI.Scenes.Myroom.GachaProduction;

public sealed class GachaProductionScreenParameter : ScreenParameterBase
{
    /// <summary>One to ten items, in the order in which they were drawn.</summary>
    public ReceiveData[] receiveList = [];
    public ReceiveBonusData[]? receiveBonusList;

    /// <summary>None lets chance choose the look.</summary>
    public GachaProductionProbabilityTable.ProbabilityTable? probabilityTable;

    /// <summary>Called in place of going to the results; with true after the skip button.</summary>
    public Action<bool>? onEndProduction;
    public UserCoin? userCoin;
    public int gachaSettingId, useCount, ticketAmount;
    public bool isUseLimit, isReview;
}

/// <summary>The presentation of a draw. It has a camera and a light of its own, and also works in a scene without the home.</summary>
public sealed class GachaProductionScreen : MyroomScreenBase
{
    private Colour saveAmbientLightColor;

    [Authored] private GachaProductionScreenController Controller { get; set; } = null!;
    [Authored] private Colour AmbientColor { get; set; } = Colour.White;

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        if (MyroomUI.Validation())
        {
            // It leaves no work to wait for: this screen needs no common data.
            base.OnScreenActive(parameter);
            MyroomUI.MyroomUICamera.SceneObject.SetActive(false);
            (saveAmbientLightColor, Light.Ambient) = (Light.Ambient, AmbientColor);
        }

        // Whatever fails to load, the draw is paid for and must reach its results.
        return new(Finish(Controller.Setup(parameter as GachaProductionScreenParameter ?? new())));

        static IEnumerator Finish(Task setup)
        {
            yield return setup;
            if (setup.Error is { } error) Debug.LogWarning(error.Message);
        }
    }

    protected override Task? OnScreenFrameIn(ScreenParameter? parameter) => MyroomUI.Validation() ? base.OnScreenFrameIn(parameter) : null;

    protected override Task? OnScreenFrameInEnd(ScreenParameter? parameter)
    {
        StartRoutine(Controller.PlayProduction());
        return MyroomUI.Validation() ? base.OnScreenFrameInEnd(parameter) : null;
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter)
    {
        var own = base.OnScreenInactive(parameter)!;
        if (MyroomUI.Validation())
        {
            // The template has hidden it.
            MyroomUI.BackTexture.IsActive = true;
            MyroomUI.MyroomUICamera.SceneObject.SetActive(true);
            Light.Ambient = saveAmbientLightColor;
        }
        else OnyrSound.Instance.StopBGM();

        Controller.Release();
        return own.OnComplete(_ => BuiltIn.UnloadUnused());
    }
}
