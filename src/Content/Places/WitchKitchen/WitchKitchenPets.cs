using static Content.Pictures.WitchKitchen;

namespace Content;

/// <summary>The cat that sleeps in a hat, and the owl that sleeps by day.</summary>
internal static class WitchKitchenPets
{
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
        const float STAYS_AWAKE = 5, BREATHES = 1.3f; // seconds

        Piece hat = room.Stand("Cat in a hat", x, y, shadow: 120), asleep = hat.Put(CatHat1), awake = hat.Put(CatHatAwake);
        hat.Always().Flickers(asleep, BREATHES, CatHat1, CatHat2);
        Switch woken = hat.Switch().Hides(asleep).Shows(awake);
        woken.Lasts(STAYS_AWAKE).Sounds(Sounds.Animal.Purr);
        hat.Eats().Pressed().Wobbles().TurnsOn(woken).SoundsInTurn(Sounds.Animal.Cat, Sounds.Animal.Purr);
        room.Thing("Spill", 846, 668).Layers(Spill).Answers(Sounds.Tap.Jiggle);
    }

    private static void AddOwl(this Stage room, float x, float y)
    {
        const float HOOTS_FOR = 1.5f; // seconds

        Piece perch = room.Stand("Owl's perch", x, y, shadow: 50).Layers(OwlPerch), bird = perch.Thing("Owl", 6, -264);
        Piece calm = bird.Thing("Calm"), asleep = calm.Put(OwlAsleep), awake = calm.Put(OwlAwake), hoot = bird.Put(OwlHoot);
        bird.AtNight().Shows(awake).Hides(asleep);
        Switch hooting = bird.Switch().Shows(hoot).Hides(calm);
        hooting.Lasts(HOOTS_FOR);
        bird.Eats().TouchArea(0, -70, 120, 150).Pressed().TurnsOn(hooting).Hops(height: 24).Sounds(Sounds.Animal.Owl);
    }
}
