namespace Framework.Custom;

/// <summary>
/// One design of stickers for the big helicopter: for its body, and for each door while it is shut and while it is open. Each sticker has
/// the part that shows it, its picture, and its position on the helicopter.
/// </summary>
/// <remarks>The fields are saved one by one, which is why they can't become a list of stickers.</remarks>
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

    /// <summary>
    /// Takes over the positions that the stickers have on the helicopter now. The game doesn't call this: it is for whoever arranges a
    /// design.
    /// </summary>
    public void SetPositions()
    {
        bodyPosition = body.OrNone()?.Transform.LocalXY ?? bodyPosition;
        backDoorClosedPosition = backDoorClosed.OrNone()?.Transform.LocalXY ?? backDoorClosedPosition;
        backDoorOpenPosition = backDoorOpen.OrNone()?.Transform.LocalXY ?? backDoorOpenPosition;
        frontDoorClosedPosition = frontDoorClosed.OrNone()?.Transform.LocalXY ?? frontDoorClosedPosition;
        frontDoorOpenPosition = frontDoorOpen.OrNone()?.Transform.LocalXY ?? frontDoorOpenPosition;
    }

    /// <summary>Shows a sticker on a part of a helicopter, or nothing if the design has none there.</summary>
    internal static void Stick(SpriteRenderer? part, Sprite? sticker, Vector2 position)
    {
        if (part == null) return;
        part.Sprite = sticker;
        part.Transform.LocalPosition = position.WithZ(0);
    }
}
