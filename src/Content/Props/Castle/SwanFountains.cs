using static Content.Pictures.Stable;

namespace Content.Castle;

/// <summary>A fountain to bathe in. A touch on its swan turns the water off and on, and a frog hides in its basin.</summary>
public static class SwanFountains
{
    // Pixels from the fountain's foot.
    private const float UPPER_BOWL_Y = -212;
    private const float FROG_X = 60;

    private const float LEAP_SECONDS = 0.9f;

    /// <summary>Adds the fountain with its foot at this position. Its water runs at first.</summary>
    /// <returns>The basin, in which things float.</returns>
    public static Holder AddSwanFountain(this Stage room, float x, float y)
    {
        Piece fountain = room.AddFurniture("Swan fountain", x, y, shadowRadius: 170).Layers(FountainBack)
            .AddSnowOnEdge(left: -84, right: 84, UPPER_BOWL_Y);
        Piece water = fountain.Put(FountainWater1).IgnoredByFingers();
        Piece frog = fountain.Put(Icons.Frog, FROG_X, -70).ScaledToHeight(50).IgnoredByFingers();
        Switch running = fountain.AddSwitch(isOn: true).Shows(water).Animates(water, secondsEach: 0.16f, FountainWater1, FountainWater2);
        Piece swan = fountain.AddGroup("Swan", 0, -250).TouchArea(0, 0, width: 150, height: 120);
        running.FlippedBy(swan);

        // People stand in the basin, things float there, and other things lie in the upper bowl. The water washes all of them.
        Holder bather = fountain.AddStandingPlace(62, -92).HidesBelow(70).FilledWithWater();
        bather.GivenByFinger.Puffs(Puff.Drops);
        Holder basin = fountain.AddContainer(0, -72, width: 270).FilledWithWater();
        fountain.AddShelf(left: -84, right: 84, UPPER_BOWL_Y).FilledWithWater();
        basin.GivenByFinger.Puffs(Puff.Drops);

        // The swan can be fed.
        Holder beak = fountain.AddMouth(64, -280, width: 100, height: 80).WithoutPreview();
        beak.HeldOver.Sounds(Sounds.Animal.Duck);
        fountain.Put(FountainFront);

        // At a touch on the rim, the frog leaps out of the basin and back in. A finger can catch it meanwhile.
        frog.CanBeTaken();
        fountain.AddGroup("Rim").TouchArea(0, -40, width: 320, height: 70)
            .Pressed().Sounds(Sounds.Water.Splash).Sounds(Sounds.Animal.Frog).Puffs(Puff.Drops, FROG_X, -90)
            .ShowsBriefly(frog, LEAP_SECONDS).Hops(frog, height: 150, sideways: -50, LEAP_SECONDS);
        return basin;
    }
}
