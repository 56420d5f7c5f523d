using Framework.Extensions;

namespace Framework.UI;

// In one frame the person is posed far away, so that all that hangs on them can follow; in the next they are photographed.
public sealed partial class MenuCharacterElement
{
    private const int SHARPNESS = 2; // pixels for one unit of the canvas
    private const int SAMPLES_ACROSS = 15;
    private const int SAMPLES_UP = 10;
    private const float LEAST_OPACITY = 0.01f;

    private PhotoPose? _pose;
    private Sprite? _photograph;

    /// <summary>None for a photograph on which something can be seen; else what is wrong.</summary>
    public static string? IsCaptureValid(Texture2D texture)
    {
        IEnumerable<float> opacities =
            from i in Enumerable.Range(0, SAMPLES_ACROSS)
            from j in Enumerable.Range(0, SAMPLES_UP)
            select texture.GetPixel(texture.Width * i / SAMPLES_ACROSS, texture.Height * j / SAMPLES_UP).A;
        return texture.Width > 1 && texture.Height > 1 && opacities.Any(opacity => opacity > LEAST_OPACITY)
            ? null
            : $"Captured texture width: {texture.Width}, height: {texture.Height}, "
                + $"Check resolution: ({SAMPLES_ACROSS}, {SAMPLES_UP})";
    }

    public void PrepareCharacter()
    {
        PutCharacterBack();
        SaveCharacterHandsState();
        _pose = new PhotoPose(character);
    }

    /// <summary>Photographs the prepared person, and puts them back.</summary>
    /// <param name="scale">Canvas units for one of the world.</param>
    /// <param name="width">In canvas units.</param>
    /// <param name="height">Likewise.</param>
    public Sprite CaptureCharacter(float scale, out int width, out int height)
    {
        try
        {
            _pose?.HoldStill();
            foreach (LiquidItem drink in character.GetComponentsBelow<LiquidItem>()) drink.Update(); // it may just have been shown
            Rect view = GameObjectCapture.CalculateSpritesView(character.GameObject);
            width = Math.Max((int)(view.Width * scale), 1);
            height = Math.Max((int)(view.Height * scale), 1);
            Texture2D texture = new GameObjectCapture().Capture(SHARPNESS * width, SHARPNESS * height, character.GameObject);
            return Sprite.Create(texture, new Rect(0, 0, texture.Width, texture.Height), new Vector2(0.5f));
        }
        finally
        {
            PutCharacterBack();
        }
    }

    public void SaveCharacterHandsState()
    {
        wasLeftHandUp = character.handLeftFull;
        wasRightHandUp = character.handRightFull;
    }

    public void SetCharacterHandsBack()
    {
        if (wasLeftHandUp) character.ChangeLeftHandState(true);
        if (wasRightHandUp) character.ChangeRightHandState(true);
    }

    // However the photograph ends: left where they pose, the person would be saved there and never be found again.
    internal void PutCharacterBack()
    {
        if (_pose is not { } pose) return;
        _pose = null;
        if (character == null) return;
        pose.Undo();
        SetCharacterHandsBack();
    }

    private void DestroyPhotograph()
    {
        DestroyNow(_photograph.OrNone()?.Texture);
        DestroyNow(_photograph);
    }
}
