[assembly: Quorrel.AssemblyContainSerializers]

namespace Quorrel.Tests;

/// <summary>
/// A saved component with a field of every form. Its methods <see cref="Write"/> and <see cref="Read"/> are what the generator writes for
/// the types of the game.
/// </summary>
[SerializerClass(nameof(Register))]
public sealed class Toy : Behaviour
{
    public string? label;
    public float[]? weights;
    public string[]? words;
    public Toy? friend;
    public List<Object>? things;
    public Pocket? pocket;

    /// <summary>The friend that the toy had when it was created. A load must have set it by then.</summary>
    public Toy? FriendAtCreation { get; private set; }

    protected override void WhenCreated() => FriendAtCreation = friend;

    // The registry calls this, by the name in the attribute above.
    private static void Register()
    {
        SerializationMappings.RegisterObjectSerializeDeserializeMethods(Write, Read, typeof(Toy));
        SerializationMappings.RegisterObjectSerializeDeserializeMethods(
            (tag, tree) => tree.writer.WriteIntField(1, ((ToyTag)tag).size),
            (tag, tree, end) =>
            {
                tree.reader.ReadInt();
                ((ToyTag)tag).size = tree.reader.ReadIntField();
            },
            typeof(ToyTag));

        // The game registers materials, and is not part of these tests.
        SerializationMappings.RegisterProviderOnlyType(typeof(Material));

        // The library has registered this type already, and the first registration counts.
        SerializationMappings.RegisterProviderOnlyType(typeof(GameObject));
    }

    private static void Write(Object instance, SerializationTree tree)
    {
        var toy = (Toy)instance;
        tree.writer.WriteStringField(1, toy.label);
        tree.writer.WriteFloatArrayField(2, toy.weights);
        tree.writer.WriteStringArrayField(3, toy.words);
        tree.SerializeObject(4, toy.friend);
        tree.SerializeListObject(5, toy.things);
        ClassSerialization<Pocket>.Serialize(6, toy.pocket, tree, Pocket.Write);
    }

    private static void Read(Object instance, DeserializationTree tree, int end)
    {
        var toy = (Toy)instance;
        while (tree.reader.InObject(end))
        {
            switch (tree.reader.ReadInt())
            {
                case 1: toy.label = tree.reader.ReadStringField(); break;
                case 2: toy.weights = tree.reader.ReadFloatArrayField(); break;
                case 3: toy.words = tree.reader.ReadStringArrayField(); break;
                case 4: toy.friend = tree.DeserializeObject<Toy>(DeserializeLoadFlags.DependencyLoad); break;
                case 5: toy.things = tree.DeserializeListObject<Object>(DeserializeLoadFlags.DependencyLoad); break;
                case 6: toy.pocket = ClassSerialization<Pocket>.Deserialize(tree, Pocket.Read); break;
                default: tree.reader.IgnoreField(); break;
            }
        }
    }
}

/// <summary>A saved asset.</summary>
public sealed class ToyTag : DataAsset
{
    public int size;
}

/// <summary>A nested value that may hold more of its kind.</summary>
public sealed class Pocket
{
    public const int COINS = 10;
    public const int INNER = 11;

    public int coins;
    public Pocket?[]? inner;

    public static void Write(Pocket pocket, SerializationTree tree)
    {
        tree.writer.WriteIntField(COINS, pocket.coins);
        if (pocket.inner is not null) ClassSerialization<Pocket>.SerializeArray(INNER, pocket.inner, tree, Write);
    }

    public static Pocket Read(DeserializationTree tree, int end)
    {
        var pocket = new Pocket();
        while (tree.reader.InObject(end))
        {
            switch (tree.reader.ReadInt())
            {
                case COINS: pocket.coins = tree.reader.ReadIntField(); break;
                case INNER: pocket.inner = ClassSerialization<Pocket>.DeserializeArray(tree, Read); break;
                default: tree.reader.IgnoreField(); break;
            }
        }
        return pocket;
    }
}
