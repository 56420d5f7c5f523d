namespace Framework.Core.Managers;

// What is saved about the whole world, for all games: day or night, the weather, a journey by metro, and how dark each room is. The light
// of a room is recorded so that the windows of other rooms can show it.
public partial class SaveManager
{
    // Every room sets the time of day and the weather as it loads. Writing a file takes time, so it is written only if they change.
    public bool IsDaytime
    {
        get => _commonData.IsDayTime;
        set
        {
            if (value != _commonData.IsDayTime) ChangeCommon(ref _commonData.IsDayTime, value);
        }
    }

    /// <summary>The number of a <see cref="WeatherState"/>.</summary>
    public int WeatherStateIndex
    {
        get => _commonData.weatherStateIndex;
        set
        {
            if (value != _commonData.weatherStateIndex) ChangeCommon(ref _commonData.weatherStateIndex, value);
        }
    }

    /// <summary>
    /// The bundle id of the game to which somebody travels by metro. Another game may have written it, so it is read from the disk each
    /// time.
    /// </summary>
    public string? MetroDestinationBundleId
    {
        get => ReloadCommon().metroDestinationBundleId;
        set => ChangeCommon(ref _commonData.metroDestinationBundleId, value);
    }

    /// <summary>How dark the rooms were left. Changes are written to the disk with the next save of a room, or earlier.</summary>
    public FlatLightRoomAmbientInfo[] RoomAmbients
    {
        get => _commonData.roomAmbients;
        set => _commonData.roomAmbients = value;
    }

    /// <summary>Records how dark a room was left, in place of what was recorded before.</summary>
    public void SetJsonRoomAmbient(FlatLightRoomAmbientInfo info)
    {
        if (AmbientOf(info.roomName) is { } known) known.roomAmbient = info.roomAmbient;
        else RoomAmbients = [.. RoomAmbients, info];
    }

    /// <summary>Whether it is recorded how dark a room was left.</summary>
    public bool IsRoomAmbientInJson(FlatLightRoomAmbientInfo info) => IsRoomAmbientInJson(info.roomName);

    /// <inheritdoc cref="IsRoomAmbientInJson(FlatLightRoomAmbientInfo)"/>
    public bool IsRoomAmbientInJson(string roomName) => AmbientOf(roomName) is not null;

    /// <summary>Returns how dark a room was left, from 0 to 1; 0 if nothing is recorded.</summary>
    public float GetJsonRoomAmbient(string roomName) => AmbientOf(roomName)?.roomAmbient ?? 0;

    /// <summary>Forgets how dark a room was left.</summary>
    public void DeleteJsonRoomAmbient(FlatLightRoomAmbientInfo info) =>
        RoomAmbients = Array.FindAll(RoomAmbients, each => each.roomName != info.roomName);

    private FlatLightRoomAmbientInfo? AmbientOf(string roomName) => Array.Find(RoomAmbients, each => each.roomName == roomName);
}
