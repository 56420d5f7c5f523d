namespace Framework.Core;

/// <summary>
/// Remembers when a character was last saved. If several copies of one character are loaded, <see cref="ClonesHandler"/> keeps only the
/// newest.
/// </summary>
public abstract class ShareableClone : Behaviour, IClone
{
    [Saved] private string? _bundleId; // of the game that made this copy
    [Saved] private long _lastSaved; // ticks of the local clock

    protected RoomManager? roomManager;

    public virtual string BundleId => _bundleId ?? "";

    public virtual DateTime LastSaved
    {
        get
        {
            long ticks = Math.Clamp(_lastSaved, 0, DateTime.MaxValue.Ticks); // a damaged save may contain any number
            return new DateTime(ticks, DateTimeKind.Local);
        }
    }

    public abstract ShareableTag? ShareableTag { get; }

    protected override void WhenCreated()
    {
        if (string.IsNullOrEmpty(_bundleId)) _bundleId = Platform.Current.AppIdentifier;
        if (ManagerRunner.FindManagerRunner() is not { } runner) return;
        if (runner.FillManager(ref roomManager)) roomManager.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
        else Debug.LogError($"{GetType().FullName} no room manager found on {this}. Component will not work!", this);
    }

    protected override void WhenDestroyed() => roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;

    public void UpdateLastSaved() => _lastSaved = Time.LocalNow.Ticks;

    protected virtual void RoomManager_OnRoomBeforeSave(Room room)
    {
        if (!room.IsMainMenu) UpdateLastSaved(); // the copies in the main menu are never played with, so any other copy is newer
    }
}
