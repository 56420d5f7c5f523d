using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A row of lamps that change colour with the loudness of some music.</summary>
[Saved]
public class MusicChangesSpritesColor : LoudnessAudioControlBase
{
    // The first lamp has the colour for the loudness. The next ones, as many as the first field says, have the colour that is further on in
    // the list by the second field. After them, this begins anew.
    public int renderersToSkip;
    public int skippedRenderersColorOffset;

    public SpriteRenderer[] lightSpritesArray = []; // the lamps, drawn in white
    public Color[] colorsArray = []; // for each band of loudness, from the quietest
    public Color silentSoundColor; // of all lamps while the music is silent

    protected override void LoudnessSorted(int index)
    {
        base.LoudnessSorted(index);
        ChangeColorsByIndex(renderersToSkip + 1, index);
    }

    protected override void LoudnessIsZero()
    {
        base.LoudnessIsZero();
        foreach (SpriteRenderer lamp in lightSpritesArray) Paint(lamp, silentSoundColor);
    }

    /// <param name="step">How many lamps there are from one with the first colour to the next.</param>
    private void ChangeColorsByIndex(int step, int colorIndex)
    {
        if (colorsArray.Length == 0) return;
        Color firstColor = FindColor(colorIndex);
        Color otherColor = FindColor(colorIndex + skippedRenderersColorOffset);
        for (int i = 0; i < lightSpritesArray.Length; i++)
        {
            bool hasFirstColor = i == 0 || (step != 0 && i % step == 0);
            Paint(lightSpritesArray[i], hasFirstColor ? firstColor : otherColor);
        }
    }

    /// <summary>Finds a colour in the list, which begins anew after its end and before its beginning.</summary>
    private Color FindColor(int index)
    {
        int remainder = index % colorsArray.Length;
        return colorsArray[remainder < 0 ? remainder + colorsArray.Length : remainder];
    }

    /// <summary>Colours a lamp for good. If only its renderer were coloured, the next change of the room's light would undo that.</summary>
    private static void Paint(SpriteRenderer lamp, Color color)
    {
        if (lamp != null) lamp.SetUnlitColor(color);
    }
}
