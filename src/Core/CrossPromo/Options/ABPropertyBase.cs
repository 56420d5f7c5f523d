namespace Framework.Core;

/// <summary>
/// An option with several values, for A/B tests. Each installation of the game picks one of them and keeps to it. A value with a higher
/// weight is picked by more installations.
/// </summary>
public abstract class ABPropertyBase : DynamicProperty, ISaveCallbacks
{
    /// <summary>
    /// From 0 to 1. It is added to <see cref="CrossPromoUtils.ABIdentifier"/>. Without it, an installation that picks the first value of
    /// one option would pick the first value of every other option, too. 0 means that it isn't set yet.
    /// </summary>
    public double Offset = NewOffset();

    void ISaveCallbacks.BeforeSave()
    {
        if (Offset == 0) Offset = NewOffset();
    }

    void ISaveCallbacks.AfterLoad()
    {
    }

    private static double NewOffset() => new Random(Environment.TickCount).NextDouble();
}

/// <summary>Can be in the host's documents, but this game doesn't use any.</summary>
public class ABBooleanDynamicProperty : ABPropertyBase
{
    public Entry[] Values = [];

    public class Entry
    {
        public int Weight;
        public bool Value;
    }
}

/// <inheritdoc cref="ABBooleanDynamicProperty"/>
public class ABStringDynamicProperty : ABPropertyBase
{
    public Entry[] Values = [];

    public class Entry
    {
        public int Weight;
        public string? Value;
    }
}
