/*
 * Lets a player set a password for moving the account, and lets another installation claim it with
 * id and password. Own makes the Transfer record on first use, SetPassword puts a password on it,
 * and Execute checks both from the new installation and leaves a note with Handover. Wrong
 * passwords are counted on the record, apart for moving and for changing, and may lock it for a
 * time.
 */
using System.Security.Cryptography;
using ONYR.Data.WebAPI.Transmigration;
using ONYR.Data.WebAPI.Transmigration.Request;
using ONYR.Data.WebAPI.Transmigration.Response;
using ONYR.UI.DataBackup;

namespace ONYR.Server.Controllers;

/// <summary>Moves accounts from one installation to another.</summary>
public sealed class TransmigrationController : Controller
{
    /// <summary>The account's id for its transfer is made when somebody first asks.</summary>
    public GetTransmigrationMenuResponseData GetTransmigrationMenu()
    {
        var transfer = Own();
        return new() { is_password_setted = transfer.Hash is not null, transmigration_id = transfer.Id };
    }

    [Limited(atOnce: 30, anHour: 120)]
    public SetPasswordResponseData SetPassword(SetPasswordRequestData request)
    {
        var transfer = Own();
        // The old password is tested first, and a wrong one is counted even if the new one is
        // invalid too. Two missing new passwords are equal, so they go on to the validation as
        // empty text.
        var result = !MayChange(transfer, request.old_password) ? SetPasswordApiResultCode.INPUT_OLD_PASSWORD_NOT_MATCH
            : request.password != request.confirm_password ? SetPasswordApiResultCode.INPUT_PASSWORD_NOT_MATCH
            : DataBackupConst.Refusal(null, request.password ?? "", request.password ?? "") is not null
                ? SetPasswordApiResultCode.VALIDATION_ERROR
            : SetPasswordApiResultCode.SUCCESS;
        if (result == SetPasswordApiResultCode.SUCCESS)
        {
            transfer.Take(request.password!, Passwords);
            Store.Save(transfer, Player.Id, transfer.Id);
        }
        return new() { result_code = (int)result };
    }

    /// <summary>Only notes the move: see <see cref="Handover"/>.</summary>
    [Limited(atOnce: 30, anHour: 120)]
    public TransmigrantionExecuteResponseData Execute(TransmigrationExecuteRequestData request)
    {
        // Ids are made of capitals and digits, so one typed in small letters is found too.
        var id = request.transmigration_id?.ToUpperInvariant() ?? "";
        // An unknown id, the player's own account and an account without a password all get the
        // same answer.
        if (Store.OwnerOf<Transfer>(id) is not { } owner || owner == Player.Id
            || Store.Find<Transfer>(owner, id) is not { Hash: not null } transfer)
            return Answer(ExecuteApiResultCode.INVALID_TRANSMIGRATION_ID);
        // While the lock lasts, even the right password isn't looked at.
        if (transfer.IsLocked) return Locked(transfer);
        if (!transfer.Accepts(request.password, Passwords))
        {
            transfer.Miss();
            // The record belongs to the old account, so it is saved under owner and not under
            // Player.Id. The miss that brings the lock is already answered with the time of
            // release.
            Store.Save(transfer, owner, id);
            return transfer.IsLocked ? Locked(transfer) : Answer(ExecuteApiResultCode.INPUT_PASSWORD_NOT_MATCH);
        }
        // This comes after the password, so only somebody who knows it learns of the fight.
        if (IsFighting(owner)) return Answer(ExecuteApiResultCode.OTHER_MACHINE_IN_COMBAT);
        new Handover(Store).Note(Player.Id, owner, transfer);
        return new() { result_code = (int)ExecuteApiResultCode.SUCCESS, user_id = (int)owner };
    }

    /// <summary>The old device would be thrown out of its raid.</summary>
    private bool IsFighting(long account)
    {
        var raids = new RaidBook(Store);
        // Both must hold: the raid started last is still running, and the account is present in
        // it.
        return raids.LastStarted(account) is { State: RaidState.Running } raid && raids.IsPresent(raid, account);
    }

    private bool MayChange(Transfer transfer, string? oldPassword)
    {
        // The first password needs no old one.
        if (transfer.Hash is null) return true;
        // AtChange has its own count and lock, so misses here don't block a move in Execute.
        // SetPassword answers a lock like a wrong password.
        if (transfer.AtChange.IsLocked) return false;
        if (transfer.Accepts(oldPassword, Passwords)) return true;
        transfer.AtChange.Miss();
        Store.Save(transfer, Player.Id, transfer.Id);
        return false;
    }

    private Transfer Own()
    {
        if (Store.All<Transfer>(Player.Id).FirstOrDefault() is { } known) return known;
        var made = new Transfer { Id = RandomNumberGenerator.GetString("ABCDEFGHJKLMNPQRSTUVWXYZ23456789", Transfer.IdLength) };
        Store.Save(made, Player.Id, made.Id);
        return made;
    }

    private static TransmigrantionExecuteResponseData Answer(ExecuteApiResultCode code) => new() { result_code = (int)code };

    /// <summary>
    /// Tells the client when it may try again.
    /// </summary>
    private static TransmigrantionExecuteResponseData Locked(Transfer transfer) =>
        new()
        {
            result_code = (int)ExecuteApiResultCode.EXECUTE_OVER,
            release_datetime = DateTimeHelper.ToStringFull(transfer.LockedUntil),
        };
}
