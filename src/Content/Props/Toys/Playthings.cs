using Content.Animals;
using Content.Beauty;
using static Content.Pictures.Playroom;

namespace Content.Toys;

/// <summary>Small toys of many kinds, which move, sound or sparkle at a tap.</summary>
public static class Playthings
{
    private static readonly Asset<SocketTag> _nesting = SocketTagValues.DefineTag("NESTING_DOLL");
    private static readonly Asset<SocketTag> _opening = SocketTagValues.DefineTag("NESTING_DOLL_OPENING");

    /// <summary>A kite. Whenever a finger lets it go, the wind lifts it, and it sails down again.</summary>
    public static readonly ToyKind Kite = new(Icons.Kite, Stuff.Paper, Height: 84, Sounds.Weather.Gust)
    {
        SetUp = toy => toy.HangsOnHooks().LetGo.Hops(height: 240, sideways: 40, seconds: 2.4f),
    };
    public static readonly ToyKind FlyingDisc = new(Icons.FlyingDisc, Stuff.Plastic, Height: 38, Sounds.Handling.Throw)
    {
        SetUp = toy => toy.Fetched().Tapped.Hops(height: 120, seconds: 0.9f),
    };
    public static readonly ToyKind Rocket = new(Icons.Rocket, Stuff.Plastic, Height: 70, Sounds.Toy.Rocket)
    {
        SetUp = toy => toy.Tapped.Hops(height: 420, seconds: 2).Puffs(Puff.Smoke).Puffs(Puff.Sparkles),
    };

    /// <summary>A feather that tickles people and pets.</summary>
    public static readonly ToyKind Feather = new(Icons.Feather, Stuff.Paper, Height: 52, Sounds.Tap.Soft)
    {
        SetUp = toy => toy.Tickles().MakesLaugh().Tapped.Hops(height: 120, seconds: 1.4f),
    };

    public static readonly ToyKind YoYo = new(Icons.YoYo, Stuff.Wood, Height: 46, Sounds.Tap.Spin) { SetUp = toy => toy.Tapped.Spins() };

    /// <summary>Dolls of different sizes. Each can be opened, and takes a smaller one inside.</summary>
    public static readonly ToyKind NestingDolls = new(Icons.NestingDolls, Stuff.Wood, Height: 56, Sounds.Voice.Baby.Giggle)
    {
        SetUp = toy => toy
            .BecomesNestingDoll(_nesting, _opening, NestingDollOpenBack, NestingDollOpenFront, NestingDollLid, bottom: -4).Tapped.Swings(),
    };

    public static readonly ToyKind Robot = new(Icons.Robot, Stuff.Metal, Height: 76, Sounds.Toy.Robot, Sounds.Toy.Clockwork)
    {
        SetUp = toy => toy.BehavesLikeDoll().Tapped.Shakes(),
    };

    public static readonly ToyKind Locomotive = new(Icons.Locomotive, Stuff.Wood, Height: 60, Sounds.Toy.Train)
    {
        SetUp = toy => toy.Rolls().CarriesADoll().Tapped.PuffsFromTop(Puff.Steam),
    };
    public static readonly ToyKind RacingCar = new(Icons.RacingCar, Stuff.Metal, Height: 44, Sounds.Vehicle.Vroom)
    {
        SetUp = toy => toy.Rolls().CarriesADoll(),
    };
    public static readonly ToyKind Yarn = new(Icons.Yarn, Stuff.Cloth, Height: 46) { SetUp = toy => toy.Fetched().Rolls().Tapped.Spins() };
    public static readonly ToyKind Sailboat = Boat(Icons.Sailboat, 66);
    public static readonly ToyKind ToySailboat = Boat(Pictures.Harbour.ToySailboat);
    public static readonly ToyKind VideoGame = new(Icons.VideoGame, Stuff.Plastic, Height: 50, Sounds.PhoneGame.Treat);

    public static readonly ToyKind PartyPopper = new(Icons.PartyPopper, Stuff.Paper, Height: 54, Sounds.Toy.PartyHorn)
    {
        SetUp = toy => toy.Tapped.PuffsFromTop(Puff.Confetti),
    };
    public static readonly ToyKind Trophy = new(Icons.Trophy, Stuff.Metal, Height: 66, Sounds.ToyMusic.Trumpet)
    {
        SetUp = toy => toy.Tapped.PuffsFromTop(Puff.Confetti),
    };
    public static readonly ToyKind MagicWand = new(Icons.MagicWand, Stuff.Wood, Height: 56, Sounds.Magic.Sparkle)
    {
        SetUp = toy => toy.Enchants(SpecialSeeds.SpecialEffects.minimizing, Palette.Rainbow[5]).Tapped.PuffsFromTop(Puff.Sparkles),
        GrippedAt = new(-8, -18),
    };
    public static readonly ToyKind CrystalBall = new(Icons.CrystalBall, Stuff.Glass, Height: 60, Sounds.Magic.Appear)
    {
        SetUp = toy => toy.Tapped.PuffsFromTop(Puff.Sparkles),
    };

    public static readonly ToyKind Duck = Floating(Icons.Duck, 52);
    public static readonly ToyKind Swan = Floating(Icons.Swan, 82);

    private static ToyKind Boat(Picture look, float height = 0) =>
        new(look, Stuff.Wood, height, Sounds.Water.Splash) { SetUp = toy => toy.CarriesADoll(seatHeightShare: 0.3f).Tapped.Swings() };

    private static ToyKind Floating(Picture look, float height) =>
        new(look, Stuff.Plastic, height, Sounds.Animal.Duck) { SetUp = toy => toy.BehavesLikeDoll().Tapped.Hops(height: 22) };
}
