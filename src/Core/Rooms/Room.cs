namespace Framework.Core;

/// <summary>One place of the game, and how far the camera may go in it.</summary>
public class Room : DataAsset
{
    public float LeftLimit, RightLimit, LowerLimit, UpperLimit;
    public float CameraPositionInRoom;
    public bool disableSlide, enableVerticalSlide, useCurvesForCameraMovement;
    public AnimationCurve? cameraMoveCurve;
    public RoomTypes RoomType;

    public enum RoomTypes { Default, MainMenu, Entrance, MiniGame }

    public int RoomIdentifier => Name.GetInt32Hash();

    public Scene SaveScene { get; set; }

    /// <summary>Visitors that go back to their own room at the next save, by their identifiers.</summary>
    public Dictionary<int, Object> ItemsToRestore { get; } = [];

    /// <summary>A start position as a fraction of this app's part of the room, as a fraction of the whole.</summary>
    public virtual float CalculateRealPositionPercentage(float percentage) => percentage;

    public void AddToDestroyList(int runtimeIdentifier, Object item) => ItemsToRestore.TryAdd(runtimeIdentifier, item);

    public bool IsInDestroyList(Object item) => ItemsToRestore.ContainsValue(item);
}
