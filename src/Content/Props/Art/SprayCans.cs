using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>Spray cans: each brings out the picture on its label, on what it is meant for.</summary>
internal static class SprayCans
{
    private const string NAME = "graffitispray-"; // walls and sheets know their cans by their names
    private const float NOZZLE_X = -8;
    private const float NOZZLE_Y = -97;

    private static readonly Puff _mist =
        new("Paint", new(SprayCloud) { Size = 0.3f, Speed = 0.5f, Seconds = 0.4f, Fan = 60, PerSecond = 8 });

    /// <param name="use">What it is meant for; a <see cref="Meetings.Lure"/> of that name makes it hiss.</param>
    /// <param name="picture">The place of its picture there; below zero, it wipes.</param>
    /// <param name="pivot">Where it paints, by its nozzle.</param>
    public static Toy Make(string use, string label, Picture look, Color mist, int picture, Vector2 pivot)
    {
        float x = pivot.X - NOZZLE_X;
        float y = pivot.Y - NOZZLE_Y;
        var can = new Toy($"{NAME}{use}-{label}", Stuff.LightMetal, parts => parts.Put(look, x, y));
        can.Root.Add<DataHolderInt>().values = [picture];
        can.Says(Sounds.Studio.Shake).ReactsOver(use, tilt: 0, Sounds.Studio.Spray, _mist, pivot.X, pivot.Y);

        // It sprays where the finger takes it, and does not slip onto the middle of the wall.
        DraggableInteractionsCustomizer spraying = can.Root.GetOrAdd<DraggableInteractionsCustomizer>();
        spraying.useSnapModule = false;
        spraying.particleAndSoundDelay = 0;
        spraying.particleSystemEntity!.startColor = mist;
        return can;
    }

    public static string NameFor(string use) => NAME + use;

    public static Texture2D[] Pictures(params Picture[] pictures) => [.. pictures.Select(picture => picture.Value.Texture)];
}
