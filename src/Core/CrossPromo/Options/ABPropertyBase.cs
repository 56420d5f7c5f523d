namespace Framework.Core;

/// <summary>
/// An option with several values, for A/B tests. Each installation of the game picks one of them and keeps to it. A value with a higher
/// weight is picked by more installations.
/// </summary>
public abstract class ABPropertyBase : DynamicProperty, ISaveCallbacks
{
    /// <summary>
    /// A number from 0 to 1 that is added to <see cref="CrossPromoUtils.ABIdentifier"/>, by which an installation picks a value. Without
    /// the offset, an installation that picks the first value of one option would pick the first value of every other option, too.
    /// </summary>
    /// <remarks>
    /// The host's documents have to contain the offset. If one doesn't, the offset is random at each load, and the installation may pick
    /// another value each time. The random number is meant for whoever writes a new document, which this game never does.
    /// </remarks>
    public double Offset = NewOffset();

    void ISaveCallbacks.BeforeSave()
    {
        if (Offset == 0) Offset = NewOffset(); // 0 counts as missing
    }

    void ISaveCallbacks.AfterLoad()
    {
    }

    private static double NewOffset() => new Random(Environment.TickCount).NextDouble();
}

/// <summary>This game doesn't use such options. The class is needed to read documents of the host that contain them.</summary>
public class ABBooleanDynamicProperty : ABPropertyBase
{
    public Entry[] Values = [];

    public class Entry
    {
        public int Weight; // how often the value is picked, compared with the others
        public bool Value;
    }
}

/// <inheritdoc cref="ABBooleanDynamicProperty"/>
public class ABStringDynamicProperty : ABPropertyBase
{
    public Entry[] Values = [];

    public class Entry
    {
        public int Weight; // how often the value is picked, compared with the others
        public string? Value;
    }
}
