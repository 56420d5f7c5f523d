using static Content.Pictures.Street;

namespace Content.Water;

/// <summary>A fountain. The stone fish turns the water off and on, and a touch on the rim makes a real one leap.</summary>
public static class Fountains
{
    private static readonly Asset<AnimatorController> _splashing = Animating.Define("Fountain", () =>
        new AnimationClip("Splashing") { Loops = true }
            .Sprite("", (0, FountainWater1.Value), (0.16f, FountainWater2.Value), (0.32f, FountainWater1.Value)));

    /// <returns>Its basin, in which things float.</returns>
    public static Holder AddFountain(this Stage room, float x, float y)
    {
        Piece fountain = room.Stand("Fountain", x, y, shadow: 160).Layers(FountainBack).SnowCap(-80, 80, -176);
        Piece water = fountain.Put(FountainWater1).IgnoredByFingers();
        Piece leaper = fountain.Put(Icons.TropicalFish, 0, -26).High(40).IgnoredByFingers();
        Switch running = fountain.Switch(isOn: true).Shows(water);
        water.Add<Animator>().Controller = _splashing;
        fountain.Thing("Stone fish", 0, -210).TouchArea(0, 0, 150, 130).Pressed().Flips(running).Sounds(Sounds.Water.Squirt)
            .Puffs(Puff.Drops);

        foreach (int side in new int[] { -1, 1 }) fountain.BathingPlace(side * 84, -40, width: 160, below: -45); // behind what floats there
        Holder basin = fountain.Container(0, -42, width: 270).Bathes();
        fountain.Shelf(-80, 80, -176).Bathes();
        basin.GivenByFinger.Puffs(Puff.Drops);
        fountain.Put(FountainFront);
        fountain.Thing("Rim").TouchArea(0, -14, 300, 44).Pressed().Sounds(Sounds.Water.Splash).Puffs(Puff.Drops, 0, -50)
            .Flashes(leaper, seconds: 0.9f).Hops(leaper, height: 170, seconds: 0.9f).Spins(leaper);
        return basin;
    }
}
