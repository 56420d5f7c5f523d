using static Content.Pictures.Stable;

namespace Content.Castle;

/// <summary>A fountain to bathe in. A touch on its swan turns the water off and on, and a frog lives in its basin.</summary>
public static class SwanFountains
{
    /// <returns>The basin, in which things float.</returns>
    public static Holder AddSwanFountain(this Stage room, float x, float y)
    {
        Piece fountain = room.Stand("Swan fountain", x, y, shadow: 170).Layers(FountainBack).SnowCap(-84, 84, -212);
        Piece water = fountain.Put(FountainWater1).IgnoredByFingers();
        Piece frog = fountain.Put(Icons.Frog, 60, -70).High(50).IgnoredByFingers();
        fountain.Switch(isOn: true).Shows(water).Flickers(water, 0.16f, FountainWater1, FountainWater2)
            .FlippedBy(fountain.Thing("Swan", 0, -250).TouchArea(0, 0, width: 150, height: 120));

        fountain.StandingPlace(62, -92).EndsBelow(70).Bathes().GivenByFinger.Puffs(Puff.Drops);
        Holder basin = fountain.Container(0, -72, width: 270).Bathes();
        fountain.Shelf(-84, 84, -212).Bathes(); // the upper bowl
        basin.GivenByFinger.Puffs(Puff.Drops);
        fountain.AddMouth(64, -280, width: 100, height: 80).WithoutPreview().Entered.Sounds(Sounds.Animal.Duck); // the swan's beak
        fountain.Put(FountainFront);
        fountain.Thing("Rim").TouchArea(0, -40, width: 320, height: 70)
            .Pressed().Sounds(Sounds.Water.Splash).Sounds(Sounds.Animal.Frog).Puffs(Puff.Drops, 60, -90)
            .Flashes(frog.Stowaway(), seconds: 0.9f).Hops(frog, height: 150, sideways: -50, seconds: 0.9f);
        return basin;
    }
}
