namespace ONYR.UI.Common.Const;

/// <summary>Says for whom the program was built.</summary>
public enum SequenceType { DEVELOPMENT = 0, PRODUCTION = 1 }
