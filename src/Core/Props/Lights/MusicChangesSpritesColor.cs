using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A row of lamps that change colour with the loudness of some music.</summary>
[Saved]
public class MusicChangesSpritesColor : LoudnessAudioControlBase
{
    // How many lamps there are between two that have the colour for the loudness. With -1, only the first lamp has that colour.
    public int renderersToSkip;

    public int skippedRenderersColorOffset; // how much further on in colorsArray the colour of the lamps between is

    public SpriteRenderer[] lightSpritesArray = []; // the lamps, drawn in white
    public Color[] colorsArray = []; // for each band of loudness, from the quietest
    public Color silentSoundColor; // of all lamps while the music is silent

    protected override void LoudnessSorted(int index)
    {
        base.LoudnessSorted(index);
        ShowLoudness(index);
    }

    protected override void LoudnessIsZero()
    {
        base.LoudnessIsZero();
        foreach (SpriteRenderer lamp in lightSpritesArray) Paint(lamp, silentSoundColor);
    }

    /// <param name="band">The index of the band in which the loudness is.</param>
    private void ShowLoudness(int band)
    {
        if (colorsArray.Length == 0) return;
        Color colorOfLoudness = FindColor(band);
        Color colorBetween = FindColor(band + skippedRenderersColorOffset);
        int lampsToNext = renderersToSkip + 1; // from one lamp that shows the loudness to the next
        for (int i = 0; i < lightSpritesArray.Length; i++)
        {
            bool showsLoudness = i == 0 || (lampsToNext != 0 && i % lampsToNext == 0);
            Paint(lightSpritesArray[i], showsLoudness ? colorOfLoudness : colorBetween);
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
