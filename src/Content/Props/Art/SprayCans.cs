using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>Spray cans for a wall or a sheet of paper. Each brings out the picture that is on its label.</summary>
internal static class SprayCans
{
    private const string NAME_PREFIX = "graffitispray-"; // begins the name of each can, by which walls and sheets know their own cans

    // The position of the nozzle in the picture of a can, in pixels from the picture's pivot.
    private const float PICTURE_NOZZLE_X = -8;
    private const float PICTURE_NOZZLE_Y = -97;

    private static readonly Puff _mist =
        new("Paint", new(SprayCloud) { Size = 0.3f, Speed = 0.5f, Seconds = 0.4f, SpreadDegrees = 60, PerSecond = 8 });

    /// <summary>Makes a spray can.</summary>
    /// <param name="use">
    /// The name of what the can is for. The can hisses and sprays over each lure with this name, which is an area that toys notice: see
    /// <see cref="Lures.AddLure"/>.
    /// </param>
    /// <param name="label">The name of the picture on the can, which is a part of the can's own name.</param>
    /// <param name="canPicture">What the can looks like.</param>
    /// <param name="pictureIndex">
    /// The index of the picture that the can brings out, among those of the wall or sheet; −1 for a can that wipes.
    /// </param>
    /// <param name="nozzle">The position of the nozzle, in pixels from the can's pivot.</param>
    public static Toy New(string use, string label, Picture canPicture, Color mist, int pictureIndex, Vector2 nozzle)
    {
        // The picture is moved so that its nozzle is at the given position.
        var can = new Toy(
            $"{NAME_PREFIX}{use}-{label}", Stuff.LightMetal,
            look => look.Put(canPicture, nozzle.X - PICTURE_NOZZLE_X, nozzle.Y - PICTURE_NOZZLE_Y));
        can.Root.Add<DataHolderInt>().values = [pictureIndex]; // where the wall or sheet reads what the can brings out
        can.SoundsWhenTapped(Sounds.Studio.Shake).TiltsOverLure(use, tilt: 0, Sounds.Studio.Spray, _mist, nozzle.X, nozzle.Y);

        // TiltsOverLure has added this component, with its particles.
        DraggableInteractionsCustomizer spraying = can.Root.GetOrAdd<DraggableInteractionsCustomizer>();
        spraying.useSnapModule = false; // the can stays under the finger, and doesn't slip onto the middle of the wall
        spraying.particleAndSoundDelay = 0;
        spraying.particleSystemEntity!.startColor = mist;
        return can;
    }

    /// <summary>Returns how the names of all cans for this use begin.</summary>
    public static string NameFor(string use) => NAME_PREFIX + use;

    /// <summary>Returns the textures of the pictures that the cans of a wall or sheet bring out.</summary>
    public static Texture2D[] Textures(params Picture[] pictures) => Array.ConvertAll(pictures, picture => picture.Value.Texture);
}
