namespace Framework.Core;

/// <summary>Shows whoever has come from another game, and waits before this one's door to be let in.</summary>
public class TravellersAtTheDoor : Behaviour
{
    public SpriteRenderer photograph = null!;
    public Vector2 size; // units that it may take up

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
        var whole = new Rect(0, 0, travellers.Width, travellers.Height);
        float pixelsAUnit = MathF.Max(travellers.Width / size.X, travellers.Height / size.Y);
        photograph.Sprite = Sprite.Create(travellers, whole, new Vector2(0.5f, 0), pixelsAUnit);
    }
}
