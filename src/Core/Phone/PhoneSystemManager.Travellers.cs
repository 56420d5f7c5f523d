namespace Framework.Core.Managers;

// When a vehicle leaves for another game of the family, this game takes a photograph of it with its passengers. The other game shows the
// photograph at its door until the child lets them in (TravellersAtTheDoor).
public partial class PhoneSystemManager
{
    private const string PHOTOGRAPH_NAME = "travellers"; // of the file that all games share
    private const int MAX_PHOTOGRAPH_PIXELS = 120_000; // width × height

    private bool IsSomebodyOnTheWayHere =>
        Saves.GetNextTaskForCurrentGame() is not null || Saves.MetroDestinationBundleId == OwnBundleId;

    /// <summary>Loads the photograph of those who are on their way to this game. Returns null if nobody is.</summary>
    public Texture2D? LoadTravellers() =>
        IsSomebodyOnTheWayHere ? _roomManager?.CurrentRoom?.RoomSaver.LoadShareableTaskTexture(PHOTOGRAPH_NAME) : null;

    /// <summary>Saves a photograph of a vehicle and its passengers for the game to which they go.</summary>
    internal void Photograph(GameObject vehicle)
    {
        Vector2 size = GameObjectCapture.CalculateSpritesView(vehicle).Size;
        if (size.X <= 0 || size.Y <= 0) return;
        float pixelsPerUnit = MathF.Sqrt(MAX_PHOTOGRAPH_PIXELS / (size.X * size.Y));
        Vector2 pixels = size * pixelsPerUnit;
        Texture2D photograph = new GameObjectCapture().Capture((int)pixels.X, (int)pixels.Y, vehicle);
        photograph.Name = PHOTOGRAPH_NAME; // also names the file
        _roomManager?.CurrentRoom?.RoomSaver.SaveTextureToDisk(photograph);
        DestroyNow(photograph);
    }
}
