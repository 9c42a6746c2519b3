/*
 * Makes the two calls that open an account: Signup sends the device's Uuid and gets a UserId,
 * Signin sends a Uuid and gets the ApiToken. Both go through PostAsync, with the error callback
 * wrapped by Tell. Signin alone adds the header items of ClaimUser, as the UserId comes only with
 * the answer to the signup.
 */
using Plovak.Brova.Client.Network.WebAPI.Base;

namespace Plovak.Brova.Client.Network.WebAPI.Client;

/// <summary>Gives this device an account, and the account a key.</summary>
public sealed class AuthApiClient : ApplicationApiClient<AuthApiClient>
{
    public override string ControllerName => "auth";

    public static ApiCall<SignupApiResponseData> Signup(SignupApiRequestData param, Action<SignupApiResponseData>? callback = null,
        Action<WebApiException>? errorCallback = null) =>
        PostAsync("signup", param, callback, Tell(errorCallback));

    public static ApiCall<SigninApiResponseData> Signin(SigninApiRequestData param, Action<SigninApiResponseData>? callback = null,
        Action<WebApiException>? errorCallback = null) =>
        PostAsync("signin", param, callback, Tell(errorCallback), headerItems: ClaimUser());
}

public sealed class SignupApiRequestData : ApiRequestDataBase
{
    /// <summary>
    /// The compiler refuses a record that is created without it; the other fields stay null or 0
    /// when not set.
    /// </summary>
    public required string Uuid;
    public string? DeviceInfo;
    public string? OsInfo;
    public int StoreType;
    public string? AppVersion;
}

public sealed class SignupApiResponseData : ApiResponseDataBase
{
    public long UserId;
}

public sealed class SigninApiRequestData : ApiRequestDataBase
{
    public required string Uuid;
    public string? DeviceInfo;
}

public sealed class SigninApiResponseData : ApiResponseDataBase
{
    /// <summary>The player's key as Base64.</summary>
    public string? ApiToken;
}
