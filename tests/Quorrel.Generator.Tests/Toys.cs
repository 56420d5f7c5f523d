namespace Quorrel.Generator.Tests;

// Saved types that the build of this project serves, as it does those of the game.

public abstract class Toy : Behaviour
{
    public int a = 1;
    [Saved] private int b = 2;
    [Saved] protected int c = 3;
}

public abstract class ToyBox<T, TTag> : Toy where TTag : class, new()
{
    [Saved] private List<T>? values;
    public T? favourite;

    public List<T>? Values { get => values; set => values = value; }
}

[Saved]
public class FlagBox : ToyBox<bool, object>
{
    [Saved] private string? own;
    public new float a = 4;

    /// <summary>Only loading sets its field, and the compiler must not mind.</summary>
    public string? Own => own;
}

[Saved]
public class FriendBox : ToyBox<Transform, object>;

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
