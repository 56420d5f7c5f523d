namespace Quorrel.Generator.Tests;

// Saved types of this project. The generator writes their save code while the project is built, as it does for the game.

/// <summary>A base class with a field of each access.</summary>
public abstract class Toy : Behaviour
{
    public int a = 1;
    [Saved] private int b = 2;
    [Saved] protected int c = 3;
}

/// <summary>A base class whose fields have the type that a subclass chooses.</summary>
public abstract class ToyBox<T, TTag> : Toy where TTag : class, new()
{
    [Saved] private List<T>? values;
    public T? favourite;

    public List<T>? Values { get => values; set => values = value; }
}

/// <summary>A type with fields in all three classes. One of them hides the field "a" of its base.</summary>
[Saved]
public class FlagBox : ToyBox<bool, object>
{
    [Saved] private string? own;
    public new float a = 4;

    /// <summary>Only a load sets the field of this, which must cause no warning.</summary>
    public string? Own => own;
}

[Saved]
public class FriendBox : ToyBox<Transform, object>;

/// <summary>A type with a field of every other kind, and with nested records.</summary>
[Saved]
public class Doll : Behaviour, ISaveCallbacks
{
    public enum Age : short { Baby, Child }

    public string? name = "Pip";
    public Transform? friend;
    public Dress? dress = new();
    public Button? button;
    public Shoe shoe;
    public Age age;
    public double height;
    [SavedId(0x9f09d365)] public byte hairs;

    /// <summary>What this was told of saves and loads, in one line.</summary>
    public string Calls { get; private set; } = "";

    void ISaveCallbacks.BeforeSave() => Calls += "save";

    void ISaveCallbacks.AfterLoad() => Calls += $"load {name}";

    [Saved]
    public class Dress
    {
        public bool enabled = true;
        public int size = 3;
    }

    [Saved]
    public class Button(int holes)
    {
        public int holes = holes;
        [NotSaved] public bool wasSewn = true;
    }

    [Saved]
    public struct Shoe : ISaveCallbacks
    {
        [Saved] private int _size;

        public int Size { get; set; }

        public void BeforeSave() => _size = Size;

        public void AfterLoad() => Size = _size;
    }
}
