/*
 * Posts the player's birth year and month to the "auth" controller and reads back what is
 * registered there. Both calls set the state to InProcess before posting but leave the phase
 * alone, so the caller chooses the phase beforehand.
 */
using Plovak.Brova.Client.Network.WebAPI.Base;

namespace Plovak.Brova.Client.Purchase;

/// <summary>The player's birth date, on which the monthly cap depends.</summary>
public sealed class AgeAuthenticationApiClient : GameApiClient<AgeAuthenticationApiClient>
{
    public override string ControllerName => "auth";

    public static ApiCall<BirthDateApiResponseData> BirthDate(Action<BirthDateApiResponseData>? callback, ApiError? errorCallback)
    {
        PurchaseStatus.SetState(PurchaseState.InProcess);
        PurchaseDebug.Log("年齢認証リスト取得中");
        return Post("birthdate", callback, errorCallback);
    }

    public static ApiCall SetAge(SignUpBirthDateApiRequestData param, ApiError? errorCallback)
    {
        PurchaseStatus.SetState(PurchaseState.InProcess);
        return Post("signup_birthdate", param, errorCallback);
    }
}
