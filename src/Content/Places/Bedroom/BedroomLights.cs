namespace Content;

/// <summary>The ceiling lamp, and the small lights that make the night cosy.</summary>
internal static class BedroomLights
{
    public static Switch AddPendant(this Stage room, float x)
    {
        Piece pendant = room.Thing("Pendant", x, -60);
        return pendant.Lamp(Pictures.LivingRoom.PendantOff, Pictures.LivingRoom.PendantOn, 0, 200, glow: 0.8f)
            .Shows(pendant.RoomLight(0.7f));
    }
}
