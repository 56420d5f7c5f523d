using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A row of lamps in the colour of how loud its music is just now.</summary>
[Saved]
public class MusicChangesSpritesColor : LoudnessAudioControlBase
{
    public int renderersToSkip; // after each lamp of that colour, so many have another,
    public int skippedRenderersColorOffset; // which is so much further on in the list
    public SpriteRenderer[] lightSpritesArray = [];
    public Color[] colorsArray = []; // for each band, from the quietest
    public Color silentSoundColor;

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

    private void ChangeColorsByIndex(int step, int colorIndex)
    {
        if (colorsArray.Length == 0) return;
        Color color = ColorAt(colorIndex);
        Color other = ColorAt(colorIndex + skippedRenderersColorOffset);
        for (int i = 0; i < lightSpritesArray.Length; i++)
            Paint(lightSpritesArray[i], i == 0 || (step != 0 && i % step == 0) ? color : other);
    }

    private Color ColorAt(int index) => colorsArray[(index % colorsArray.Length + colorsArray.Length) % colorsArray.Length];

    // Also of a lamp that is lit itself: its next change of light would bring the old colour back.
    private static void Paint(SpriteRenderer lamp, Color color)
    {
        if (lamp != null) lamp.SetUnlitColor(color);
    }
}
