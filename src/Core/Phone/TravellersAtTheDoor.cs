namespace Framework.Core;

/// <summary>
/// A photograph at the house door of the main menu. It shows the people who have come from another game with a vehicle, and wait until the
/// child lets them in. The object is switched off while nobody waits.
/// </summary>
public class TravellersAtTheDoor : Behaviour
{
    private static readonly Vector2 _middleOfLowerEdge = new(0.5f, 0); // the pivot, as fractions of the photograph

    public SpriteRenderer photograph = null!;
    public Vector2 size; // units: the photograph is made as large as fits into this

    private RoomManager? _rooms;

    protected override void WhenCreated()
    {
        _rooms = ManagerRunner.Find<RoomManager>();
        _rooms?.OnRoomLoaded += RoomManager_OnRoomLoaded;
    }

    protected override void WhenDestroyed()
    {
        _rooms?.OnRoomLoaded -= RoomManager_OnRoomLoaded;
        DestroyNow(photograph.OrNone()?.Sprite.OrNone()?.Texture);
    }

    private void RoomManager_OnRoomLoaded(Room room)
    {
        Texture2D? travellers = ManagerRunner.Find<PhoneSystemManager>()?.LoadTravellers();
        GameObject.IsActiveSelf = travellers != null;
        if (travellers == null) return;
        var wholePicture = new Rect(0, 0, travellers.Width, travellers.Height);
        float pixelsPerUnit = MathF.Max(travellers.Width / size.X, travellers.Height / size.Y);
        photograph.Sprite = Sprite.Create(travellers, wholePicture, _middleOfLowerEdge, pixelsPerUnit);
    }
}
