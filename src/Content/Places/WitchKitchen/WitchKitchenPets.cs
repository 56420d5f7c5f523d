using Content.Animals;
using static Content.Pictures.WitchKitchen;

namespace Content;

/// <summary>The cat that sleeps in a hat, and the owl that sleeps by day.</summary>
internal static class WitchKitchenPets
{
    private static readonly Asset<SocketTag> _hat = SocketTagValues.DefineTag("CAT_HAT");

    private static readonly (float X, float Y)[] _steps = [(762, 640), (716, 662), (668, 640), (622, 662), (576, 642), (532, 656)];

    public static void AddWitchPets(this Stage room)
    {
        room.AddCatInHat(462, 608);
        room.AddOwl(3924, 604);
    }

    /// <summary>Somebody ran through what was spilled.</summary>
    public static void AddPawPrints(this Backdrop scenery)
    {
        foreach ((float x, float y) in _steps) scenery.Put(Footprint, x, y).Turned(-76).Scaled(1.15f).Glowing(0.7f);
    }

    private static void AddCatInHat(this Stage room, float x, float y)
    {
        Piece hat = room.Stand("Cat in a hat", x, y, shadow: 120).Layers(CatHatEmpty);
        new Holder(hat.Thing("Bed"), Board.Box(-8, -76, 150, 130), _hat).Sounding(Sounds.Handle.Sit).Take(NewCat());
        hat.Shelf(-60, 44, -24).MadeOf(Grounds.Carpet);
        room.Thing("Spill", 846, 668).Layers(Spill).Answers(Sounds.Tap.Jiggle);
    }

    /// <summary>Woken in its hat, it looks out for a while, and sleeps on with a deep breath.</summary>
    private static Toy NewCat()
    {
        const float STAYS_AWAKE = 5; // seconds
        const float BREATHES = 1.3f; // seconds

        Toy cat = Toy.Loose(CatAsleep, Stuff.Plush).Named("Black cat").Says(Sounds.Animal.Cat, Sounds.Animal.Purr).Doll();
        Piece inHat = cat.Look.Joint("In the hat");
        Piece asleep = inHat.Put(CatHat1);
        Piece awake = inHat.Put(CatHatAwake);
        cat.Tapped.Cycles(cat.FirstPicture, CatAsleep, CatAwake).Flashes(awake, STAYS_AWAKE, inPlaceOf: asleep)
            .After(STAYS_AWAKE).Does(inHat.Film(asleep, BREATHES, CatHat2, CatHat1).FromTheStart().Execute);
        return cat.ShowsIn(inHat, _hat);
    }

    private static void AddOwl(this Stage room, float x, float y)
    {
        Piece perch = room.Stand("Owl's perch", x, y, shadow: 50).Layers(OwlPerch);
        perch.Shelf(-90, 90, -264).MadeOf(Grounds.Wood);
        perch.AnimalPlace(6, -264).Take(NewOwl());
    }

    private static Toy NewOwl()
    {
        const float HOOTS_FOR = 1.5f; // seconds

        Piece calm = null!;
        Piece hoot = null!;
        var owl = new Toy("Owl", Stuff.Plush, look =>
        {
            calm = look.Thing("Calm").Layers(OwlAsleep);
            hoot = look.Put(OwlHoot);
        });
        owl.Root.AtNight().Shows(calm.Put(OwlAwake)).Hides(calm.Parts[0]);
        owl.Says(Sounds.Animal.Owl).Sits().Tapped.Hops(height: 24).Flashes(hoot, HOOTS_FOR, inPlaceOf: calm);
        return owl;
    }
}
