using ONYR.Data.WebAPI.Transmigration.Request;
using ONYR.Data.WebAPI.Transmigration.Response;

namespace ONYR.Data.WebAPI.Transmigration
{
    /// <summary>An account moves to another device: the old one sets a password, the new one gives it.</summary>
    public sealed class TransmigrationApiClient : BaseAPI<TransmigrationApiClient>
    {
        public override string ControllerName => "transmigration";

        public static ApiCall<GetTransmigrationMenuResponseData> GetTransmigrationMenu(
            Action<GetTransmigrationMenuResponseData>? callback = null) =>
            Post("get_transmigration_menu", callback);
        public static ApiCall<SetPasswordResponseData> SetPassword(
            SetPasswordRequestData param, Action<SetPasswordResponseData>? callback = null) =>
            Post("set_password", param, callback);
        public static ApiCall<TransmigrantionExecuteResponseData> Execute(TransmigrationExecuteRequestData param,
            Action<TransmigrantionExecuteResponseData>? callback = null) => Post("execute", param, callback);
    }

    public enum SetPasswordApiResultCode
    {
        SUCCESS = 1, INPUT_PASSWORD_NOT_MATCH = 2, VALIDATION_ERROR = 3,
        INPUT_OLD_PASSWORD_NOT_MATCH = 4
    }

    public enum ExecuteApiResultCode
    {
        SUCCESS = 1,
        /// <summary>Too many wrong passwords: locked for a while.</summary>
        EXECUTE_OVER = 2,
        INPUT_PASSWORD_NOT_MATCH = 3,
        INVALID_TRANSMIGRATION_ID = 4,
        OTHER_MACHINE_IN_COMBAT = 5,
    }
}

namespace ONYR.Data.WebAPI.Transmigration.Request
{
    public sealed class SetPasswordRequestData : ApiRequestDataBase
    {
        public string? password;
        /// <summary>None when there was no password.</summary>
        public string? old_password;
        public string? confirm_password;
    }

    public sealed class TransmigrationExecuteRequestData : ApiRequestDataBase
    {
        public string? transmigration_id;
        public string? password;
    }
}

namespace ONYR.Data.WebAPI.Transmigration.Response
{
    public sealed class GetTransmigrationMenuResponseData : ApiResponseDataBase
    {
        public bool is_password_setted;
        public string? transmigration_id;
    }

    public sealed class SetPasswordResponseData : ApiResponseDataBase { public int result_code; }

    public sealed class TransmigrantionExecuteResponseData : ApiResponseDataBase
    {
        public int result_code;
        /// <summary>When the lock ends, for those who tried too often.</summary>
        public string? release_datetime;
        /// <summary>The account that was handed over, or 0.</summary>
        public int user_id;
    }
}
