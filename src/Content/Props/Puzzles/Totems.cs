using static Content.Pictures.PuzzleIsland;

namespace Content.Puzzles;

/// <summary>
/// Totems, which take another colour at each tap. They are the locks of two riddles: of the <see cref="GivingTotems"/> and of the
/// <see cref="HungryMasks"/>.
/// </summary>
internal static class Totems
{
    public static readonly Color Red = Color.Hex(0xff6f6f);
    public static readonly Color Yellow = Color.Hex(0xffcf3f);
    public static readonly Color Green = Color.Hex(0x57cf6a);
    public static readonly Color Blue = Color.Hex(0x4fc3e8);
    public static readonly Color Purple = Color.Hex(0xa97bf0);
    public static readonly Color Pink = Color.Hex(0xff7fb0);

    private const float TOTEM_SIZE = 0.8f;
    private const float CREST_Y = -240; // pixels: the part of a totem that glows

    private static readonly Puff _sparks = new(
        "Totem sparks",
        new(TotemSpark1, TotemSpark2, TotemSpark3)
        {
            Count = 2,
            Size = 0.3f,
            Speed = 0.7f,
            SpreadDegrees = 60,
            SpinDegreesPerSecond = 40,
            SortingOrder = 4,
        });

    /// <summary>Adds three totems, which sound higher from the first to the last.</summary>
    /// <param name="pictures">One picture for each totem.</param>
    /// <param name="xs">Where each totem stands.</param>
    public static Clickable[] AddTotems(this Stage room, Picture[] pictures, ReadOnlySpan<float> xs, float y)
    {
        SoundAsset[] notes = Sounds.ToyMusic.XylophoneKeys;
        SoundAsset[] voices = [notes[0], notes[2], notes[4]];
        var totems = new Clickable[pictures.Length];
        for (int i = 0; i < totems.Length; i++) totems[i] = room.AddTotem(pictures[i], voices[i], xs[i], y + 4);
        return totems;
    }

    private static Clickable AddTotem(this Stage room, Picture picture, SoundAsset voice, float x, float y)
    {
        Piece totem = room.AddFurniture(picture.Value.Name, x, y, shadowRadius: 42);
        Piece figure = totem.AddGroup("Figure").Scaled(TOTEM_SIZE);

        // The sparks fly from the pivot of the glow, which is at the crest. The pictures of the glow have their pivot at the totem's foot.
        Piece glow = figure.AddPivot("Glow", 0, CREST_Y).Glowing();
        glow.Put(TotemHalo, 0, -CREST_Y).IgnoredByFingers();
        glow.Put(TotemCrest, 0, -CREST_Y).WithSortingOrder(1);
        glow.Put(TotemGem, 0, -CREST_Y).WithSortingOrder(3);
        figure.Put(picture).WithSortingOrder(2);
        ParticleSystemEntity sparks = _sparks.StreamFrom(glow, perSecond: 1.6f);
        sparks.autoPlay = true;
        sparks.lifetime = new Vector2(0.9f, 1.3f); // the least and the most seconds
        totem.Pressed().Wobbles(figure).Sounds(voice).CountsAsTap();
        return totem.Clickable;
    }
}
