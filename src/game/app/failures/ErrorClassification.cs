namespace ONYR.Libraries.CommonError;

/// <summary>Decides by a failure's type whether the player is told, and what the dialog offers.</summary>
internal static class ErrorClassification
{
    /// <summary>Megabytes below which files can't be expected to arrive.</summary>
    private const int FullDisk = 16;

    public static CommonErrorParameter Of(Exception? exception) => exception switch
    {
        // Such an answer would come again, but before the start is over there is no title to go back to.
        WebApiHeaderException header => Network((int)header.ErrorCode, header.ErrorMessage,
            CommonManager.Instance.AppSequence == ApplicationSequence.START_UP
                ? ErrorHandleType.CONNECTION_RETRY_ONLY : ErrorHandleType.COMMON),
        WebApiException call => Call(call),
        TimeoutException timeout => Network((int)StatusCode.TIMEOUT, timeout.Message),
        AssetBundleException or SoundArchiveException => Download((ExceptionBase)exception),
        ExceptionBase other => Own(other),
        _ => new(),
    };

    private static CommonErrorParameter Network(int statusCode, string? message, ErrorHandleType? handleType = null) => new()
    {
        IsOpenErrorWindow = true,
        errorWindowParameter =
        {
            categoryType = ErrorCategoryType.NETWORK_ERROR,
            handleType = handleType ?? ExceptionBase.ByMoment,
            statusCode = statusCode,
            errorMessage = message ?? "",
        },
    };

    private static CommonErrorParameter Call(WebApiException exception)
    {
        var failure = Network((int)exception.ErrorCode, exception.ErrorMessage, HandleTypeOf(exception));
        // Only whose own machine the server is on can make room for it.
        if (exception.ErrorCode == CommonErrorManager.SERVER_DISK_FULL && new Uri(WebApiSettings.WebServerUrl).IsLoopback)
            BlameDisk(failure.errorWindowParameter);
        if (ReasonOf(exception.ErrorCode) is { } reason) Say(failure.errorWindowParameter, FixedPhraseType.ERROR_CATEGORY_NONE, reason);
        return failure;
    }

    /// <summary>What the server has refused, where the usual text would name the connection.</summary>
    private static string? ReasonOf(long code) => code switch
    {
        CommonErrorManager.SIGNED_OUT => FixedPhrase.Get(FixedPhraseType.COMMUNICATION_ERROR_0003),
        CommonErrorManager.NO_ACCOUNT => "このサーバーに、あなたのデータが\n見つかりません。\nサーバーの持ち主におたずねください。",
        CommonErrorManager.TOO_OFTEN => "アクセスが集中しているため、\n受け付けられませんでした。\n数分後にもう一度お試しください。",
        _ => null,
    };

    private static CommonErrorParameter Download(ExceptionBase exception)
    {
        var failure = Network((int)exception.StatusCode, exception.Message);
        failure.IsDownloadException = true;
        if (DeviceInfo.AvailableStorageSize < FullDisk) BlameDisk(failure.errorWindowParameter);
        return failure;
    }

    private static void BlameDisk(ErrorWindowParameter request) =>
        Say(request, FixedPhraseType.OUT_OF_DISK_SPACE_0001_0001, FixedPhrase.Get(FixedPhraseType.OUT_OF_DISK_SPACE_0002_0001));

    private static void Say(ErrorWindowParameter request, FixedPhraseType title, string text) =>
        (request.titleText, request.contentText) = (FixedPhrase.Get(title), text);

    /// <summary>Only these put their own message on the dialog.</summary>
    private static CommonErrorParameter Own(ExceptionBase exception)
    {
        var isCancelled = exception.StatusCode == StatusCode.CANCEL;
        // Only the codes of packages that couldn't be fetched or read are positive. So far those failures have their own way, above.
        var isOfPackage = exception.StatusCode > 0;
        return new()
        {
            IsOpenErrorWindow = exception.ErrorHandleType != ErrorHandleType.NONE,
            IsRetry = !isCancelled,
            IsPrintError = !isCancelled,
            errorWindowParameter =
            {
                categoryType = isOfPackage ? ErrorCategoryType.NETWORK_ERROR : ErrorCategoryType.LOGIC_ERROR,
                handleType = exception.ErrorHandleType,
                statusCode = (int)exception.StatusCode,
                titleText = isOfPackage ? "" : FixedPhrase.Get(FixedPhraseType.ERROR_CATEGORY_LOGIC),
                contentText = exception.Message,
                errorMessage = exception.Message,
            },
        };
    }

    /// <summary>Without a sign-in there is no game, so that its failures lead elsewhere in the end.</summary>
    private static ErrorHandleType HandleTypeOf(WebApiException exception)
    {
        // Another device may take the account over while this one plays: to try again would be in vain.
        if (exception.ErrorCode == CommonErrorManager.INHERITANCE_USER_LOGIN_ERROR) return ErrorHandleType.INHERITANCE_USER_LOGIN_QUIT;
        // Only a new sign-in helps, and that is a part of each start. One that is still under way is left for another.
        if (exception.ErrorCode == CommonErrorManager.SIGNED_OUT) return ErrorHandleType.COMMON;
        if (exception.ErrorActionName != CommonErrorManager.SIGNIN_ACTION_NAME) return ExceptionBase.ByMoment;
        return CommonErrorManager.Instance.RetryCount >= ErrorManagerBase.RETRY_LIMIT
            ? ErrorHandleType.OFFICIAL_SITE : ExceptionBase.ByMoment;
    }
}
