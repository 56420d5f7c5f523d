using static Content.Pictures.Bathroom;

namespace Content.Beauty;

/// <summary>Toys that lie by a mirror: combs, scissors, creams, make-up, hair dyes and plasters.</summary>
public static class Cosmetics
{
    public static readonly ToyKind HairPick = new(Icons.HairPick, Stuff.Plastic, Height: 46) { SetUp = toy => toy.Combs() };
    public static readonly ToyKind Scissors = new(Icons.Scissors, Stuff.LightMetal, Height: 44)
    {
        SetUp = toy => toy.Styles(Sounds.House.Snip, Hairdos.Cut).GrippedAt(0, -28),
    };
    public static readonly ToyKind Plaster = new(Icons.AdhesiveBandage, Stuff.Paper, Height: 34)
    {
        SetUp = toy => toy.WornOnACheek(width: 32),
    };
    public static readonly ToyKind Lotion = new(Icons.LotionBottle, Stuff.Plastic, Height: 52, Sounds.Water.Squirt)
    {
        SetUp = toy => toy.RubsIn(Sounds.Water.Squirt, Puff.Bubbles).Tapped.PuffsFromTop(Puff.Bubbles),
    };

    public static readonly ToyKind Lipstick = new(Icons.Lipstick, Stuff.Plastic, Height: 42, Sounds.Body.Kiss)
    {
        SetUp = toy => toy.PaintsLips(Color.Hex(0xe0245a)),
    };
    public static readonly ToyKind PinkHairDye = HairDye(HairDyePink, 0xf47fb0);
    public static readonly ToyKind TealHairDye = HairDye(HairDyeTeal, 0x35aeb0);
    public static readonly ToyKind PurpleHairDye = HairDye(HairDyePurple, 0x9a7bd6);
    public static readonly ToyKind GoldenHairDye = HairDye(HairDyeGold, 0xf6c65f);
    public static readonly ToyKind HairDryer = new(Pictures.Bedroom.HairDryer, Stuff.Plastic, Height: 0, Sounds.Switch.Button)
    {
        SetUp = toy => toy.Mirrored().TurnsTowards(SocketTagValues.CHARACTER_WIG, Sounds.House.HairDryer, Puff.Steam, 50, -40),
        GrippedAt = new(-8, -20),
    };

    private static ToyKind HairDye(Picture bottle, int color) =>
        new(bottle, Stuff.Plastic, Height: 54) { SetUp = toy => toy.Dyes(Color.Hex(color)) };
}
