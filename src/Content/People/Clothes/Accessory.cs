namespace Content;

/// <summary>A hat, glasses, a scarf, a shoe or a mitten: one picture, whose pivot snaps to its place on the body.</summary>
/// <param name="Path">Of its picture.</param>
/// <param name="Place">Gives the tag, which exists only while a game runs.</param>
public sealed record Accessory(string Path, Func<SocketTag?> Place, Stuff Stuff) : Wearable(Path[(Path.IndexOf('/') + 1)..])
{
    private const float HAT_SIZE = 0.72f;
    private const float GLASSES_SIZE = 0.66f;

    /// <summary>For one that is drawn white, perhaps with a "-detail" over it.</summary>
    public Color? Tint { get; init; }

    /// <summary>Gives its toy what it does beyond being worn.</summary>
    internal Action<Toy>? Powers { get; init; }

    /// <summary>It sits on the hair, which stays as it is; any other hat goes over it, and presses it flat.</summary>
    public bool SitsOnHair { get; private init; }

    /// <summary>How much smaller it is when nobody wears it.</summary>
    internal float LooseSize { get; init; } = 1;

    internal override SocketTag? WornAt => Place();

    public bool IsHat => WornAt == SocketTagValues.CHARACTER_HAT;

    public static Accessory Hat(string name, Stuff stuff) =>
        new($"clothes/{name}", () => SocketTagValues.CHARACTER_HAT, stuff) { LooseSize = HAT_SIZE };

    /// <summary>A crown, a band, or a hat so small that no hair is under it.</summary>
    public static Accessory Headdress(string name, Stuff stuff) => Hat(name, stuff) with { SitsOnHair = true };

    /// <summary>It is worn in place of the hair, under any hat.</summary>
    public static Accessory Wig(string name) => new($"clothes/{name}", () => SocketTagValues.CHARACTER_WIG, Stuff.Cloth)
    {
        LooseSize = HAT_SIZE,
        Powers = ClothingPowers.CoversHair,
    };

    public static Accessory Glasses(string name) =>
        new($"faces/{name}", () => SocketTagValues.CHARACTER_FACE, Stuff.Plastic) { LooseSize = GLASSES_SIZE };

    public static Accessory RoundTheNeck(string name, Stuff stuff) =>
        new($"clothes/{name}", () => SocketTagValues.CHARACTER_NECK, stuff);

    /// <summary>The pictures are named by the side of the picture, which is the wearer's other one.</summary>
    public static Pair PairOf(string name, Func<Side, SocketTag?> place, Stuff stuff, Action<Toy>? knack = null) => new(
        new Accessory($"clothes/{name}-left", () => place(Side.Right), stuff) { Powers = knack },
        new Accessory($"clothes/{name}-right", () => place(Side.Left), stuff) { Powers = knack });

    public override Toy Make()
    {
        var toy = new Toy(Name, Stuff, look =>
        {
            look.Put(Pictures.Named(Path)).Scaled(LooseSize).Tinted(Tint ?? Color.White);
            if (Pictures.Find($"{Path}-detail") is { } detail) look.Put(detail).Scaled(LooseSize);
        });
        toy.WornAt(WornAt, 1 / LooseSize);
        Powers?.Invoke(toy);
        return IsHat && !SitsOnHair ? toy.PressesHairFlat() : toy;
    }
}
