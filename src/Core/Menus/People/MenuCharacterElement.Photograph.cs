using Framework.Extensions;

namespace Framework.UI;

// Photographs the person. In one frame they pose far away from the room, and in the next one the photograph is taken: by then, all that
// hangs on them has followed. IE_Show goes through both frames.
public sealed partial class MenuCharacterElement
{
    private const int PIXELS_PER_CANVAS_UNIT = 2;

    // A photograph is checked at a grid of points.
    private const int SAMPLES_ACROSS = 15;
    private const int SAMPLES_UP = 10;
    private const float LEAST_OPACITY = 0.01f; // of a point where something can be seen

    private PhotoPose? _pose; // null unless the person is posing
    private Sprite? _photograph; // the latest one

    /// <summary>Checks that something can be seen on a photograph.</summary>
    /// <returns>Null if so, or else a message for the log, with the size of the photograph and of the grid of points.</returns>
    public static string? IsCaptureValid(Texture2D texture)
    {
        if (texture.Width > 1 && texture.Height > 1 && ShowsAnything(texture)) return null;
        return $"Captured texture width: {texture.Width}, height: {texture.Height}, "
            + $"Check resolution: ({SAMPLES_ACROSS}, {SAMPLES_UP})";
    }

    /// <summary>Lets the person pose. <see cref="CaptureCharacter"/> must be called in the next frame.</summary>
    public void PrepareCharacter()
    {
        PutCharacterBack(); // first, because whoever is posing already has both arms down
        SaveCharacterHandsState();
        _pose = new PhotoPose(character);
    }

    /// <summary>Photographs the person, who must be posing, and puts them back.</summary>
    /// <param name="scale">The canvas's units for one unit of the room.</param>
    /// <param name="width">The photograph's width in the canvas's units.</param>
    /// <param name="height">The photograph's height in the canvas's units.</param>
    public Sprite CaptureCharacter(float scale, out int width, out int height)
    {
        try
        {
            _pose?.HoldStill();

            // A drink in the person's hand may have been switched on just now. Its update, by which it draws itself, would come too late.
            foreach (LiquidItem drink in character.GetComponentsBelow<LiquidItem>()) drink.Update();
            Rect view = GameObjectCapture.CalculateSpritesView(character.GameObject);
            width = Math.Max((int)(view.Width * scale), 1);
            height = Math.Max((int)(view.Height * scale), 1);
            Texture2D texture = new GameObjectCapture()
                .Capture(PIXELS_PER_CANVAS_UNIT * width, PIXELS_PER_CANVAS_UNIT * height, character.GameObject);
            return Sprite.Create(texture, new Rect(0, 0, texture.Width, texture.Height), new Vector2(0.5f));
        }
        finally
        {
            PutCharacterBack();
        }
    }

    /// <summary>Remembers which arms are bent to hold something, for <see cref="SetCharacterHandsBack"/>.</summary>
    public void SaveCharacterHandsState()
    {
        wasLeftHandUp = character.handLeftFull;
        wasRightHandUp = character.handRightFull;
    }

    /// <summary>Bends the arms again that were bent before the person posed.</summary>
    public void SetCharacterHandsBack()
    {
        if (wasLeftHandUp) character.ChangeLeftHandState(true);
        if (wasRightHandUp) character.ChangeRightHandState(true);
    }

    /// <summary>
    /// Puts the person back to where they were, if they are posing. This must happen however the photograph ends: a person who stays out
    /// there would be saved there, and nobody could find them any more.
    /// </summary>
    internal void PutCharacterBack()
    {
        if (_pose is not { } pose) return;
        _pose = null;
        if (character == null) return;
        pose.Undo();
        SetCharacterHandsBack();
    }

    private static bool ShowsAnything(Texture2D texture)
    {
        for (int column = 0; column < SAMPLES_ACROSS; column++)
        {
            for (int row = 0; row < SAMPLES_UP; row++)
            {
                Color pixel = texture.GetPixel(texture.Width * column / SAMPLES_ACROSS, texture.Height * row / SAMPLES_UP);
                if (pixel.A > LEAST_OPACITY) return true;
            }
        }
        return false;
    }

    private void DestroyPhotograph()
    {
        DestroyNow(_photograph.OrNone()?.Texture);
        DestroyNow(_photograph);
    }
}
