namespace Content;

/// <summary>
/// Something to wear that has a single picture, such as a hat, glasses, a scarf, a shoe or a mitten. When it is put on, the pivot of that
/// picture comes to the wearer's socket.
/// </summary>
/// <param name="Path">The path of the picture, such as "clothes/cap". What follows the slash is also the name of the accessory.</param>
/// <param name="Place">
/// Returns the tag of the socket in which it is worn. This is a function because tags exist only while a game runs.
/// </param>
public sealed record Accessory(string Path, Func<SocketTag?> Place, Stuff Stuff) : Wearable(Path[(Path.IndexOf('/') + 1)..])
{
    // Hats and glasses are drawn as large as on a head. While nobody wears them, they would look too large, and are shrunk to these shares.
    private const float LOOSE_HAT_SIZE = 0.72f;
    private const float LOOSE_GLASSES_SIZE = 0.66f;

    /// <summary>Colours a picture that is drawn in white. A picture of the same name with "-detail" keeps its colours on top.</summary>
    public Color? Tint { get; init; }

    /// <summary>Adds to a new toy what it does beyond being worn.</summary>
    internal Action<Toy>? SetUp { get; init; }

    /// <summary>
    /// Whether the hair stays as it is under this hat, as under a crown. Any other hat covers the hair and presses it flat.
    /// </summary>
    public bool SitsOnHair { get; private init; }

    /// <summary>
    /// The size while nobody wears it, as a share of the size on a body. The pictures are shrunk by this, and grow again when it is put on.
    /// </summary>
    internal float LooseSize { get; init; } = 1;

    internal override SocketTag? WornAt => Place();

    public bool IsHat => WornAt == SocketTagValues.CHARACTER_HAT;

    public static Accessory Hat(string name, Stuff stuff) =>
        new($"clothes/{name}", () => SocketTagValues.CHARACTER_HAT, stuff) { LooseSize = LOOSE_HAT_SIZE };

    /// <summary>Describes a crown, a hairband, or a hat so small that no hair is under it.</summary>
    public static Accessory Headdress(string name, Stuff stuff) => Hat(name, stuff) with { SitsOnHair = true };

    /// <summary>Describes what is worn in place of the hair, such as a headscarf. A hat can be worn over it.</summary>
    public static Accessory Wig(string name) => new($"clothes/{name}", () => SocketTagValues.CHARACTER_WIG, Stuff.Cloth)
    {
        LooseSize = LOOSE_HAT_SIZE,
        SetUp = ClothingPowers.CoversHair,
    };

    /// <summary>Describes glasses or a mask. The picture is in the folder of faces.</summary>
    public static Accessory Glasses(string name) =>
        new($"faces/{name}", () => SocketTagValues.CHARACTER_FACE, Stuff.Plastic) { LooseSize = LOOSE_GLASSES_SIZE };

    public static Accessory RoundTheNeck(string name, Stuff stuff) =>
        new($"clothes/{name}", () => SocketTagValues.CHARACTER_NECK, stuff);

    /// <summary>
    /// Describes two shoes or mittens. The names of their pictures end in "-left" and "-right", as the child sees them. People face the
    /// child, so "-left" is for the wearer's own right side.
    /// </summary>
    /// <param name="place">Returns the tag of the socket on one side, such as <see cref="Figure.ShoeTag"/>.</param>
    public static Pair PairOf(string name, Func<Side, SocketTag?> place, Stuff stuff, Action<Toy>? powers = null) => new(
        new Accessory($"clothes/{name}-left", () => place(Side.Right), stuff) { SetUp = powers },
        new Accessory($"clothes/{name}-right", () => place(Side.Left), stuff) { SetUp = powers });

    public override Toy Make()
    {
        var toy = new Toy(Name, Stuff, AddPictures);
        toy.WornAt(WornAt, size: 1 / LooseSize);
        SetUp?.Invoke(toy);
        if (IsHat && !SitsOnHair) toy.PressesHairFlat();
        return toy;
    }

    private void AddPictures(Piece look)
    {
        look.Put(Pictures.Named(Path)).Scaled(LooseSize).Tinted(Tint ?? Color.White);
        if (Pictures.Find($"{Path}-detail") is { } detail) look.Put(detail).Scaled(LooseSize);
    }
}
