namespace Content.Beauty;

/// <summary>Combs, creams and plasters.</summary>
public static class Cosmetics
{
    public static readonly ToyKind HairPick = new(Icons.HairPick, Stuff.Plastic, 46) { Powers = toy => toy.Styles(Sounds.House.Scrub) };
    public static readonly ToyKind Scissors = new(Icons.Scissors, Stuff.LightMetal, 44) { Powers = toy => toy.Styles(Sounds.House.Snip) };
    public static readonly ToyKind Plaster = new(Icons.AdhesiveBandage, Stuff.Paper, 34) { Powers = toy => toy.WornOnACheek(wide: 32) };
    public static readonly ToyKind Lotion = new(Icons.LotionBottle, Stuff.Plastic, 52, Sounds.Water.Squirt)
    {
        Powers = toy => toy.Tapped.PuffsOver(Puff.Bubbles),
    };
}
