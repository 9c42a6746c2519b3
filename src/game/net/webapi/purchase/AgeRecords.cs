namespace Plovak.Brova.Client.Purchase;

public sealed class BirthDateApiResponseData : ApiResponseDataBase
{
    /// <summary>1 when a birth date is registered.</summary>
    public int status_code;
    public int year;
    public int month;
}

public sealed class SignUpBirthDateApiRequestData : ApiRequestDataBase
{
    public int year;
    public int month;
}

/// <summary>Nobody reads it: the call only succeeds or fails.</summary>
public sealed class SignUpBirthDateApiResponseData : ApiResponseDataBase;

public sealed class CheckAlertApiRequestData : ApiRequestDataBase
{
    public string? product_id;
}

public sealed class CheckAlertApiResponseData : ApiResponseDataBase
{
    /// <summary>A <see cref="PurchaseWarning"/>.</summary>
    public int display_alert_type;

    /// <summary>In yen.</summary>
    public int threshold;
}

public sealed class GetAlertFlagResponseData : ApiResponseDataBase
{
    public bool alert_flag;
}

public sealed class SetAlertFlagRequestData : ApiRequestDataBase
{
    public bool alert_flag;
}

/// <summary>An age band and what it may spend in a month. The server tells of none at present.</summary>
public sealed class AgeRangeData
{
    public int age_range_id;
    public string text = "";
    public int? limit;
}
