using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>Spray cans for a wall or a sheet of paper. Each brings out the picture that is on its label.</summary>
internal static class SprayCans
{
    private const string NAME = "graffitispray-"; // begins the name of each can, by which walls and sheets know their own cans

    // The position of the nozzle in the picture of a can, in pixels.
    private const float NOZZLE_X = -8;
    private const float NOZZLE_Y = -97;

    private static readonly Puff _mist =
        new("Paint", new(SprayCloud) { Size = 0.3f, Speed = 0.5f, Seconds = 0.4f, SpreadDegrees = 60, PerSecond = 8 });

    /// <param name="use">
    /// The name of what the can is for. Over a <see cref="Meetings.AddLure"/> with this name, the can hisses and sprays.
    /// </param>
    /// <param name="picture">The index of the can's picture among those of the wall or sheet, or −1 for a can that wipes.</param>
    /// <param name="nozzle">The position of the nozzle, in pixels from the can's pivot.</param>
    public static Toy New(string use, string label, Picture look, Color mist, int picture, Vector2 nozzle)
    {
        var can = new Toy($"{NAME}{use}-{label}", Stuff.LightMetal, parts => parts.Put(look, nozzle.X - NOZZLE_X, nozzle.Y - NOZZLE_Y));
        can.Root.Add<DataHolderInt>().values = [picture];
        can.SoundsWhenTapped(Sounds.Studio.Shake).TiltsOverLure(use, tilt: 0, Sounds.Studio.Spray, _mist, nozzle.X, nozzle.Y);

        DraggableInteractionsCustomizer spraying = can.Root.GetOrAdd<DraggableInteractionsCustomizer>();
        spraying.useSnapModule = false; // the can stays under the finger, and doesn't slip onto the middle of the wall
        spraying.particleAndSoundDelay = 0;
        spraying.particleSystemEntity!.startColor = mist;
        return can;
    }

    /// <summary>Returns how the names of all cans for this use begin.</summary>
    public static string NameFor(string use) => NAME + use;

    public static Texture2D[] Textures(params Picture[] pictures) => Array.ConvertAll(pictures, picture => picture.Value.Texture);
}
