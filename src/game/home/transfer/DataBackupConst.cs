/*
 * Holds what the transfer screens share: the rules for a password, the dialog texts and the pieces
 * of the mail. Callers build a message by putting a HEADIN text before the reason, and fill the
 * texts that contain {0}/{1} with a month and a day. Refusal applies the password rules on the
 * device, so PasswordSettingScreenController sends a password only when it returns null. The class
 * keeps no state.
 */
using System.Text.RegularExpressions;

namespace ONYR.UI.DataBackup;

/// <summary>The rules and texts of the data transfer.</summary>
public static partial class DataBackupConst
{
    /// <summary>
    /// Both lengths are inclusive. The maximum also limits every field that goes through
    /// DataBackupControllerBase.Update, the transfer id included, and LENGTH_ERROR_TEXT spells both
    /// numbers out, so a change here has to reach those places too.
    /// </summary>
    public const int INPUT_MIN_LENGTH = 8, INPUT_MAX_LENGTH = 12, DATA_BACKUP_WARNING_MESSAGE_ADD_DAY = 1;
    /// <summary>
    /// The two lookaheads demand at least one digit and one Latin letter, and the rest admits
    /// nothing else: "abcd1234" matches, "abcdefgh" and "abcd-1234" do not. Length is left to
    /// HasLength.
    /// </summary>
    public const string USABLE_VALUE = "^(?=.*?[0-9])(?=.*[a-zA-Z])[0-9a-zA-Z]+$";

    public const string HEADIN_ERROR_TEXT = "\n\n\n [271A0A]入力に誤りがあるため設定できませんでした[-] \n\n";
    public const string HEADIN_EXECUTE_ERROR_TEXT = "\n\n\n [271A0A]入力に誤りがあるため実行できませんでした[-] \n\n";
    public const string IN_BATTLE_ERROR_TEXT = "[000000FF]現在、引継ぎを行う事はできません \n\n 時間が経ってから、再度お試しください[-]";
    public const string EMPTY_ERROR_TEXT = "\n\n\n [CC1A1A]未入力の項目があります[-] \n\n";
    public const string LENGTH_ERROR_TEXT = "\n\n\n [CC1A1A]8文字以上、12文字以下で入力してください[-] \n\n";
    public const string ALPHANUMERIC_ERROR_TEXT = "\n\n\n [CC1A1A]半角英字・数字を組み合わせた8文字以上で\n入力してください[-] \n\n";
    public const string MATCH_ERROR_TEXT = "\n\n\n [CC1A1A]パスワードと確認パスワードは同じ内容を\n入力してください[-] \n\n";
    public const string OLD_PASSWORD_MATCH_ERROR_TEXT = "\n\n\n [CC1A1A]現在のパスワードが誤っています[-] \n\n";
    public const string NEW_PASSWORD_MATCH_ERROR_TEXT = "\n\n\n [CC1A1A]新しいパスワードが誤っています[-] \n\n";
    public const string OLD_PASSWORD_PASSWORD_ERROR_TEXT = "\n\n\n [CC1A1A]現在のパスワードと新しいパスワードは同じものを\n入力しないでください[-] \n\n";
    public const string INVALID_TRANSMIGRATION_ID_ERROR_TEXT = "\n\n\n [CC1A1A]入力された引継ぎ用プレイヤーIDは無効です[-] \n\n";
    public const string EXECUTE_OVER_ERROR_TEXT = "\n\n [000000]試行回数を超えました。[-] \n\n\n [CC1A1A]{0}/{1}のAM5:00まで再入力できません[-] \n\n";
    public const string INPUT_PASSWORD_NOT_MATCH_ERROR_TEXT = "\n\n\n [CC1A1A]入力されたパスワードが誤っています[-] \n\n";
    public const string DATA_BACKUP_WARNING_MESSAGE_TEXT = "※引継ぎパスワードを10回間違えると再入力できるのは \n{0}/{1}のAM5:00以降となります  \r";
    public const string DATA_BACKUP_EXECUTE_SUCCESS = "\n\n\n [271A0A]データの引継ぎが完了しました[-] \n\n";
    public const string NEW_LINE_STRING = "\n";
    public const string DATA_BACKUP_MAIL_SUBJECT = "【蒼環DRENN】引継ぎ設定";
    public const string DATA_BACKUP_MAIL_HEADLINE = "【蒼環DRENN】のデータ引継ぎ設定を行いました。\n\n "
        + "ゲーム起動時のタイトル画面下部の「データ引継ぎ」、あるいは「メニュー」→「引継ぎ」→「データ引継ぎ実行」から画面を開き、以下を入力してデータを引継いでください。\n\n";
    public const string DATA_BACKUP_MAIL_TITLE_PLAYER_ID = "■引継ぎ用プレイヤーID";
    public const string DATA_BACKUP_MAIL_TITLE_PASSWORD = "■パスワード";
    public const string DATA_BACKUP_MAIL_WARNING_MESSAGE = "\n\n ※引継ぎ用プレイヤーID、設定したパスワードは、他人に教えたり公開したり絶対にしないでください。\n\n";
    public const string DATA_BACKUP_CAUTION_TEXT = "データ引継ぎを行うと、引継ぎ元の端末でプレイしていたデータを利用することができなくなるので、あらかじめご留意ください。 \n"
        + "引継ぎパスワードを10回間違えると再入力できるのは、{0}/{1}のAM5:00以降となります。  \r";

    /// <summary>
    /// 8 and 12 characters pass, 7 and 13 do not.
    /// </summary>
    private static bool HasLength(string password) => password.Length is >= INPUT_MIN_LENGTH and <= INPUT_MAX_LENGTH;

    /// <summary>What is wrong with a new password; none when it may be set.</summary>
    /// <param name="old">The password until now, when there is one.</param>
    public static string? Refusal(string? old, string password, string confirmation)
    {
        (bool IsWrong, string Why)[] checks =
        [
            (old?.Length == 0 || password.Length == 0 || confirmation.Length == 0, EMPTY_ERROR_TEXT),
            (old is not null && !HasLength(old), OLD_PASSWORD_MATCH_ERROR_TEXT + LENGTH_ERROR_TEXT),
            (old is not null && !Usable().IsMatch(old), OLD_PASSWORD_MATCH_ERROR_TEXT + ALPHANUMERIC_ERROR_TEXT),
            (!HasLength(password), NEW_PASSWORD_MATCH_ERROR_TEXT + LENGTH_ERROR_TEXT),
            (!Usable().IsMatch(password), NEW_PASSWORD_MATCH_ERROR_TEXT + ALPHANUMERIC_ERROR_TEXT),
            (password != confirmation, MATCH_ERROR_TEXT),
            (password == old, OLD_PASSWORD_PASSWORD_ERROR_TEXT),
        ];
        // Find returns the first entry that is wrong, so the order of the array decides which
        // reason the player reads. With no old password and "abc1" entered twice, the length entry
        // is the first to hold. When no entry holds, Find gives the default tuple, whose Why is
        // null, and the result is null. All conditions are computed before the search, so each one
        // must cope with a null old password.
        return Array.Find(checks, check => check.IsWrong).Why is { } why ? HEADIN_ERROR_TEXT + why : null;
    }

    /// <summary>
    /// The expression is compiled into the assembly by the regex source generator, which is why the
    /// method and its class are partial.
    /// </summary>
    [GeneratedRegex(USABLE_VALUE)] private static partial Regex Usable();
}
