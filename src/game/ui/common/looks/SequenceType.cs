namespace ONYR.UI.Common.Const;

/// <summary>For whom the program was built.</summary>
public enum SequenceType { DEVELOPMENT = 0, PRODUCTION = 1 }
