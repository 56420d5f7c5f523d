namespace Framework.Custom;

/// <summary>One design for the big helicopter: what sticks on its body and on each door, shut and open, and where.</summary>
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

    /// <summary>Puts them on.</summary>
    public void SetSprites()
    {
        Stick(body, bodySticker, bodyPosition);
        Stick(backDoorClosed, backDoorClosedSticker, backDoorClosedPosition);
        Stick(backDoorOpen, backDoorOpenSticker, backDoorOpenPosition);
        Stick(frontDoorClosed, frontDoorClosedSticker, frontDoorClosedPosition);
        Stick(frontDoorOpen, frontDoorOpenSticker, frontDoorOpenPosition);
    }

    /// <summary>Remembers where they stick now, for whoever arranges a design by hand.</summary>
    public void SetPositions()
    {
        bodyPosition = PlaceOf(body, bodyPosition);
        backDoorClosedPosition = PlaceOf(backDoorClosed, backDoorClosedPosition);
        backDoorOpenPosition = PlaceOf(backDoorOpen, backDoorOpenPosition);
        frontDoorClosedPosition = PlaceOf(frontDoorClosed, frontDoorClosedPosition);
        frontDoorOpenPosition = PlaceOf(frontDoorOpen, frontDoorOpenPosition);
    }

    internal static void Stick(SpriteRenderer? place, Sprite? sticker, Vector2 position)
    {
        if (place == null) return;
        place.Sprite = sticker;
        place.Transform.LocalPosition = position.WithZ(0);
    }

    private static Vector2 PlaceOf(SpriteRenderer? place, Vector2 otherwise) => place == null ? otherwise : place.Transform.LocalXY;
}
