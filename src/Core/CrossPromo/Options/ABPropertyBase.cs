namespace Framework.Core;

/// <summary>An option with several weighted values, of which each install of the game sees one.</summary>
public abstract class ABPropertyBase : DynamicProperty, ISaveCallbacks
{
    /// <summary>Shifts the install's identifier, so that one option's pick says nothing about another's.</summary>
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

public class ABBooleanDynamicProperty : ABPropertyBase
{
    public Entry[] Values = [];

    public class Entry
    {
        public int Weight;
        public bool Value;
    }
}

public class ABStringDynamicProperty : ABPropertyBase
{
    public Entry[] Values = [];

    public class Entry
    {
        public int Weight;
        public string? Value;
    }
}
