namespace Framework.Core.Managers;

// What is saved about the whole world: day or night, the weather, a journey by metro, and the light in each room. All games share it.
public partial class SaveManager
{
    // Every room sets the time of day and the weather as it loads. Writing a file takes time, so it is written only if they change.
    public bool IsDaytime
    {
        get => commonJson.IsDayTime;
        set
        {
            if (value != commonJson.IsDayTime) ChangeCommon(ref commonJson.IsDayTime, value);
        }
    }

    public int WeatherStateIndex
    {
        get => commonJson.weatherStateIndex;
        set
        {
            if (value != commonJson.weatherStateIndex) ChangeCommon(ref commonJson.weatherStateIndex, value);
        }
    }

    /// <summary>The bundle id of the game to which somebody travels by metro.</summary>
    public string? MetroDestinationBundleId
    {
        get => ReloadedCommon.metroDestinationBundleId;
        set => ChangeCommon(ref commonJson.metroDestinationBundleId, value);
    }

    /// <summary>How bright the rooms were left. Changes are written to the disk when a room is saved, or earlier.</summary>
    public FlatLightRoomAmbientInfo[] RoomAmbients
    {
        get => commonJson.roomAmbients;
        set => commonJson.roomAmbients = value;
    }

    /// <summary>Records how bright a room was left, in place of what was recorded before.</summary>
    public void SetJsonRoomAmbient(FlatLightRoomAmbientInfo info)
    {
        if (AmbientOf(info.roomName) is { } known) known.roomAmbient = info.roomAmbient;
        else RoomAmbients = [.. RoomAmbients, info];
    }

    public bool IsRoomAmbientInJson(FlatLightRoomAmbientInfo info) => IsRoomAmbientInJson(info.roomName);

    public bool IsRoomAmbientInJson(string roomName) => AmbientOf(roomName) is not null;

    /// <summary>Returns how bright a room was left; 0 if nothing is recorded.</summary>
    public float GetJsonRoomAmbient(string roomName) => AmbientOf(roomName)?.roomAmbient ?? 0;

    public void DeleteJsonRoomAmbient(FlatLightRoomAmbientInfo info) =>
        RoomAmbients = Array.FindAll(RoomAmbients, each => each.roomName != info.roomName);

    private FlatLightRoomAmbientInfo? AmbientOf(string roomName) => Array.Find(RoomAmbients, each => each.roomName == roomName);
}
