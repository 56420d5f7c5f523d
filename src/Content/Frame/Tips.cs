namespace Content;

/// <summary>The loading screen's pictures of what a child can do. Each room chooses some.</summary>
public static class Tips
{
    public static readonly Asset<Texture2D> Door = RoomTooltip.Define(Pictures.Ui.TipDoor);
    public static readonly Asset<Texture2D> Dress = RoomTooltip.Define(Pictures.Ui.TipDress);
    public static readonly Asset<Texture2D> Hand = RoomTooltip.Define(Pictures.Ui.TipHand);
    public static readonly Asset<Texture2D> Open = RoomTooltip.Define(Pictures.Ui.TipOpen);
    public static readonly Asset<Texture2D> Tap = RoomTooltip.Define(Pictures.Ui.TipTap);
    public static readonly Asset<Texture2D> Taxi = RoomTooltip.Define(Pictures.Ui.TipTaxi);

    // Ways that a child may not take for one.
    public static readonly Asset<Texture2D> Bubble = RoomTooltip.Define(Pictures.Ui.TipBubble);
    public static readonly Asset<Texture2D> CastleGate = RoomTooltip.Define(Pictures.Ui.TipCastle);
    public static readonly Asset<Texture2D> DivingBell = RoomTooltip.Define(Pictures.Ui.TipDivingBell);
    public static readonly Asset<Texture2D> Flower = RoomTooltip.Define(Pictures.Ui.TipFlower);
    public static readonly Asset<Texture2D> Gondola = RoomTooltip.Define(Pictures.Ui.TipGondola);
}
