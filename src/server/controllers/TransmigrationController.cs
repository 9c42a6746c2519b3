using ONYR.UI.DataBackup;
using System.Globalization;
using System.Security.Cryptography;
using ONYR.Data.WebAPI.Transmigration;
using ONYR.Data.WebAPI.Transmigration.Request;
using ONYR.Data.WebAPI.Transmigration.Response;

namespace ONYR.Server.Controllers;

/// <summary>Moves accounts from one installation to another.</summary>
public sealed class TransmigrationController : Controller
{
    private const int MostTries = 10, DayChangeHour = 5;

    /// <summary>The account's id for its transfer is made when somebody first asks.</summary>
    public GetTransmigrationMenuResponseData GetTransmigrationMenu()
    {
        var transfer = Own();
        return new() { is_password_setted = transfer.Hash is not null, transmigration_id = transfer.Id };
    }

    public SetPasswordResponseData SetPassword(SetPasswordRequestData request)
    {
        var transfer = Own();
        var result = transfer.Hash is not null && !transfer.Accepts(request.old_password) ? SetPasswordApiResultCode.INPUT_OLD_PASSWORD_NOT_MATCH
            : request.password != request.confirm_password ? SetPasswordApiResultCode.INPUT_PASSWORD_NOT_MATCH
            : DataBackupConst.Refusal(null, request.password ?? "", request.password ?? "") is not null ? SetPasswordApiResultCode.VALIDATION_ERROR
            : SetPasswordApiResultCode.SUCCESS;
        if (result == SetPasswordApiResultCode.SUCCESS)
        {
            transfer.Take(request.password!);
            Store.Save(transfer, Player.Id, transfer.Id);
        }
        return new() { result_code = (int)result };
    }

    /// <summary>The installations change their accounts, so that the old one learns that its account is gone. A transfer works once.</summary>
    public TransmigrantionExecuteResponseData Execute(TransmigrationExecuteRequestData request)
    {
        var id = request.transmigration_id?.ToUpperInvariant() ?? "";
        if (Store.OwnerOf<Transfer>(id) is not { } owner || owner == Player.Id || Store.Find<Transfer>(owner, id) is not { Hash: not null } transfer)
            return Answer(ExecuteApiResultCode.INVALID_TRANSMIGRATION_ID);
        if (transfer.Tries >= MostTries && Clock.Now < transfer.LockedUntil) return Locked(transfer);
        if (!transfer.Accepts(request.password))
        {
            transfer.Tries = transfer.Tries % MostTries + 1;
            if (transfer.Tries == MostTries) transfer.LockedUntil = Clock.Now.AddHours(-DayChangeHour).Date.AddDays(1).AddHours(DayChangeHour);
            Store.Save(transfer, owner, id);
            return transfer.Tries == MostTries ? Locked(transfer) : Answer(ExecuteApiResultCode.INPUT_PASSWORD_NOT_MATCH);
        }
        Store.Delete<Transfer>(owner, id);
        var (old, own) = (Store.IdsOf<Device>(owner), Store.IdsOf<Device>(Player.Id));
        Move(old, owner, Player.Id);
        Move(own, Player.Id, owner);
        return new() { result_code = (int)ExecuteApiResultCode.SUCCESS, user_id = (int)owner };
    }

    private void Move(List<string> installations, long from, long to)
    {
        foreach (var id in installations)
        {
            var device = Store.Find<Device>(from, id)!;
            Store.Delete<Device>(from, id);
            Store.Save(device, to, id);
        }
    }

    private Transfer Own()
    {
        if (Store.All<Transfer>(Player.Id).FirstOrDefault() is { } known) return known;
        var made = new Transfer { Id = RandomNumberGenerator.GetString("ABCDEFGHJKLMNPQRSTUVWXYZ23456789", Transfer.IdLength) };
        Store.Save(made, Player.Id, made.Id);
        return made;
    }

    private static TransmigrantionExecuteResponseData Answer(ExecuteApiResultCode code) => new() { result_code = (int)code };

    private static TransmigrantionExecuteResponseData Locked(Transfer transfer) =>
        new() { result_code = (int)ExecuteApiResultCode.EXECUTE_OVER, release_datetime = transfer.LockedUntil.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture) };
}
