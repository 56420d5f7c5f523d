namespace Framework.Core.Managers;

// Who travels to another game is photographed in their vehicle. That game shows them at its door, where they wait to be let in.
public partial class PhoneSystemManager
{
    private const string TRAVELLERS = "travellers";
    private const int MOST_PIXELS = 120_000; // of such a file

    private bool IsSomebodyOnTheWayHere =>
        Saves.GetNextTaskForCurrentGame() is not null || Saves.MetroDestinationBundleId == OwnBundleId;

    /// <summary>Those who are on their way to this game; none if nobody is.</summary>
    public Texture2D? LoadTravellers() => IsSomebodyOnTheWayHere
        ? _roomManager?.CurrentRoom?.RoomSaver.LoadShareableTaskTexture(TRAVELLERS) : null;

    internal void Photograph(GameObject vehicle)
    {
        Vector2 size = GameObjectCapture.CalculateSpritesView(vehicle).Size;
        if (size.X <= 0 || size.Y <= 0) return;
        Vector2 pixels = size * MathF.Sqrt(MOST_PIXELS / (size.X * size.Y));
        Texture2D photograph = new GameObjectCapture().Capture((int)pixels.X, (int)pixels.Y, vehicle);
        photograph.Name = TRAVELLERS;
        _roomManager?.CurrentRoom?.RoomSaver.SaveTextureToDisk(photograph);
        DestroyNow(photograph);
    }
}
