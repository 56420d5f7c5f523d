using static Content.Pictures.Street;

namespace Content.Water;

/// <summary>
/// A fountain with a stone fish on top. A touch on the stone fish turns the water off and on. A touch on the rim makes a live fish leap out
/// of the basin.
/// </summary>
public static class Fountains
{
    private const float LEAP_SECONDS = 0.9f;

    private static readonly Asset<AnimatorController> _splashing = Animating.Define("Fountain", () =>
        new AnimationClip("Splashing") { Loops = true }
            .Sprite(AnimationClip.ITSELF, (0, FountainWater1.Value), (0.16f, FountainWater2.Value), (0.32f, FountainWater1.Value)));

    /// <returns>The basin, in which things float.</returns>
    public static Holder AddFountain(this Stage room, float x, float y)
    {
        Piece fountain = room.AddFurniture("Fountain", x, y, shadowRadius: 160).Layers(FountainBack)
            .AddSnowOnEdge(left: -80, right: 80, y: -176);
        Piece water = fountain.Put(FountainWater1).IgnoredByFingers();
        Piece liveFish = fountain.Put(Icons.TropicalFish, 0, -26).ScaledToHeight(40).IgnoredByFingers();
        Switch running = fountain.AddSwitch(isOn: true).Shows(water);
        water.Add<Animator>().Controller = _splashing;
        fountain.AddGroup("Stone fish", 0, -210).TouchArea(0, 0, width: 150, height: 130).Pressed().Flips(running)
            .Sounds(Sounds.Water.Squirt)
            .Puffs(Puff.Drops);

        // Before the basin, so that people stand behind the things that float in it.
        fountain.AddBathingPlace(-84, -40, width: 160, below: -45);
        fountain.AddBathingPlace(84, -40, width: 160, below: -45);
        Holder basin = fountain.AddContainer(0, -42, width: 270).FilledWithWater();
        fountain.AddShelf(left: -80, right: 80, y: -176).FilledWithWater();
        basin.GivenByFinger.Puffs(Puff.Drops);
        fountain.Put(FountainFront);
        fountain.AddGroup("Rim").TouchArea(0, -14, width: 300, height: 44).Pressed().Sounds(Sounds.Water.Splash).Puffs(Puff.Drops, 0, -50)
            .ShowsBriefly(liveFish, seconds: LEAP_SECONDS).Hops(liveFish, height: 170, seconds: LEAP_SECONDS).Spins(liveFish);
        return basin;
    }
}
