/*
 * Sends a draw from a confirmation window and moves on to its presentation. A tap on the button
 * starts Execute, which blocks input and runs the task that the subclass creates. The subclass
 * builds its request and passes it to Draw, which calls the server and, on success, swaps the
 * windows for the production screen.
 */
namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>What the two confirmations share: sending the draw, and going on to its presentation.</summary>
public abstract class GachaDrawController : ComponentBase
{
    /// <summary>
    /// Needs a window on the same object. Taps that come while it is opening or closing are
    /// dropped.
    /// </summary>
    private bool IsOpen => GetComponent<WindowBase>()!.State == NavigationState.ACTIVE;

    public abstract Task CreateGachaExecuteTask();

    [Callable]
    public void OnClickExecuteButton()
    {
        if (IsOpen) StartRoutine(Execute());
    }

    [Callable]
    public void OnClickCancelButton()
    {
        if (IsOpen) NavigationHelper.GoBackWindow();
    }

    private IEnumerator Execute()
    {
        // Held until the routine ends, so that a second tap can't send another draw while the
        // first is under way.
        using var block = CommonUI.BlockInput();
        // With nobody to ask for more it makes one attempt. The call has retries of its own.
        yield return Task.CreateRetryTask(CreateGachaExecuteTask, null);
    }

    protected static Task Draw(ExecuteGachaRequestData request, bool isUseLimit, bool mayAskForReview)
    {
        return new(Steps());

        IEnumerator Steps()
        {
            // Lasts until Steps is left, on failure as well as on success, so the change of day
            // can't cut in between the answer and the new screen.
            using var day = DateChangeManager.Instance.Postpone();
            var call = GachaApiClient.ExecuteGacha(request);
            yield return call;
            // On failure nothing is closed and no screen is opened, so the confirmation stays as
            // it was.
            if (!call.Succeeded) yield break;
            var drawn = call.Response;
            NavigationHelper.AllWindowClose();
            NavigationHelper.GoToScreen<GachaProductionScreen>(new GachaProductionScreenParameter
            {
                isEnableFade = true,
                receiveList = drawn.receive_list,
                receiveBonusList = drawn.receive_bonus_list,
                gachaSettingId = request.gacha_setting_id,
                isUseLimit = isUseLimit,
                useCount = drawn.use_count,
                ticketAmount = drawn.ticket_amount,
                userCoin = drawn.user_coin,
                isReview = mayAskForReview && drawn.review_flag,
            });
        }
    }
}
