/*
 * Keys for the sound table in OnyrSystemSEPlayer; a value without a row there only logs an error.
 */
namespace ONYR.Libraries.CustomSound;

public enum SystemSEKind { OK_01, CANCEL_01, OK_02 }
