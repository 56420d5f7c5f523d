namespace Framework.Custom;

/// <summary>
/// One design of stickers for the big helicopter: for its body, and for each door while it is shut and while it is open. Each sticker has
/// the part that shows it, its picture, and its position on the helicopter.
/// </summary>
[Saved]
public class HelicopterStickers
{
    public SpriteRenderer? body;
    public Sprite? bodySticker;
    public Vector2 bodyPosition;
    public SpriteRenderer? backDoorClosed;
    public Sprite? backDoorClosedSticker;
    public Vector2 backDoorClosedPosition;
    public SpriteRenderer? backDoorOpen;
    public Sprite? backDoorOpenSticker;
    public Vector2 backDoorOpenPosition;
    public SpriteRenderer? frontDoorClosed;
    public Sprite? frontDoorClosedSticker;
    public Vector2 frontDoorClosedPosition;
    public SpriteRenderer? frontDoorOpen;
    public Sprite? frontDoorOpenSticker;
    public Vector2 frontDoorOpenPosition;

    /// <summary>Puts the stickers on the helicopter.</summary>
    public void SetSprites()
    {
        Stick(body, bodySticker, bodyPosition);
        Stick(backDoorClosed, backDoorClosedSticker, backDoorClosedPosition);
        Stick(backDoorOpen, backDoorOpenSticker, backDoorOpenPosition);
        Stick(frontDoorClosed, frontDoorClosedSticker, frontDoorClosedPosition);
        Stick(frontDoorOpen, frontDoorOpenSticker, frontDoorOpenPosition);
    }

    /// <summary>Takes over the present positions of the stickers. This is for arranging a design by hand.</summary>
    public void SetPositions()
    {
        bodyPosition = GetPosition(body, bodyPosition);
        backDoorClosedPosition = GetPosition(backDoorClosed, backDoorClosedPosition);
        backDoorOpenPosition = GetPosition(backDoorOpen, backDoorOpenPosition);
        frontDoorClosedPosition = GetPosition(frontDoorClosed, frontDoorClosedPosition);
        frontDoorOpenPosition = GetPosition(frontDoorOpen, frontDoorOpenPosition);
    }

    /// <summary>Shows a sticker, or nothing if the design has none there.</summary>
    internal static void Stick(SpriteRenderer? part, Sprite? sticker, Vector2 position)
    {
        if (part == null) return;
        part.Sprite = sticker;
        part.Transform.LocalPosition = position.WithZ(0);
    }

    private static Vector2 GetPosition(SpriteRenderer? part, Vector2 formerPosition) =>
        part == null ? formerPosition : part.Transform.LocalXY;
}
