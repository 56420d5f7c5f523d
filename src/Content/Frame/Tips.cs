namespace Content;

/// <summary>
/// Pictures that show without words what a child can do, such as tapping a thing or going through a door. The loading screen shows one of
/// those that the next room has chosen (<c>Room.tooltips</c>).
/// </summary>
public static class Tips
{
    public static readonly Asset<Texture2D> Door = RoomTooltip.Define(Pictures.Ui.TipDoor);
    public static readonly Asset<Texture2D> Dress = RoomTooltip.Define(Pictures.Ui.TipDress);
    public static readonly Asset<Texture2D> Hand = RoomTooltip.Define(Pictures.Ui.TipHand);
    public static readonly Asset<Texture2D> Open = RoomTooltip.Define(Pictures.Ui.TipOpen);
    public static readonly Asset<Texture2D> Tap = RoomTooltip.Define(Pictures.Ui.TipTap);
    public static readonly Asset<Texture2D> Taxi = RoomTooltip.Define(Pictures.Ui.TipTaxi);

    // Ways to other places that don't look like a door, so that a child may not find them.
    public static readonly Asset<Texture2D> Bubble = RoomTooltip.Define(Pictures.Ui.TipBubble);
    public static readonly Asset<Texture2D> CastleGate = RoomTooltip.Define(Pictures.Ui.TipCastle);
    public static readonly Asset<Texture2D> DivingBell = RoomTooltip.Define(Pictures.Ui.TipDivingBell);
    public static readonly Asset<Texture2D> Flower = RoomTooltip.Define(Pictures.Ui.TipFlower);
    public static readonly Asset<Texture2D> Gondola = RoomTooltip.Define(Pictures.Ui.TipGondola);
}
