using static ONYR.Battle.Combat.StateRule;

namespace ONYR.Battle.Combat;

// The kinds that do nothing by themselves: others read them while they are active.

/// <summary>Holds a player until it takes damage.</summary>
public sealed class Stun() : RuledState(NotWhileActive | Roll, Never);

/// <summary>Clears bad states and debuffs, and keeps them away.</summary>
public sealed class Invincible() : RuledState(ValueNotWeaker, PercentageNotWeaker);

/// <summary>Like <see cref="Invincible"/>, and hits pass through.</summary>
public sealed class Safety() : RuledState(Always, Never);

public sealed class OffenseState() : RuledState(Usual, Usual);

public sealed class DefenseState() : RuledState(Usual, Usual);

/// <summary>Takes the place of <see cref="OffenseState"/> for magic attacks.</summary>
public sealed class SpiritualState() : RuledState(Usual, Usual);

/// <summary>The offence that a place on the field gives or takes.</summary>
public sealed class ZoneOffense() : RuledState(Usual, Never);

// The defence against each attribute.
public sealed class FireAttributeState() : RuledState(Usual, Usual);

public sealed class WaterAttributeState() : RuledState(Usual, Usual);

public sealed class WindAttributeState() : RuledState(Usual, Usual);

public sealed class LightAttributeState() : RuledState(Usual, Usual);

public sealed class DarkAttributeState() : RuledState(Usual, Usual);

/// <summary>Takes an amount off each hit.</summary>
public sealed class BarrierSubtraction() : RuledState(ValueNotWeaker | Roll, Never);

/// <summary>Takes a share off each hit.</summary>
public sealed class BarrierDivision() : RuledState(Usual, Never);

/// <summary>The barrier of an enemy, which an enemy has instead of <see cref="BarrierDivision"/>.</summary>
public sealed class BarrierDivisionEnemy() : RuledState(Never, Usual);

/// <summary>Takes a share off each hit of one attribute.</summary>
public sealed class AttributeBarrierDivision() : RuledState(Usual, Never);
