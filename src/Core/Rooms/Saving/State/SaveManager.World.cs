namespace Framework.Core.Managers;

// Day and night, the weather, the metro, and the light in each room.
public partial class SaveManager
{
    // Each room sets the hour and the weather as it loads. The file is written only if they change, so as not to keep the child waiting.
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

    public void SetJsonRoomAmbient(FlatLightRoomAmbientInfo info)
    {
        if (AmbientOf(info.roomName) is { } known) known.roomAmbient = info.roomAmbient;
        else RoomAmbients = [.. RoomAmbients, info];
    }

    public bool IsRoomAmbientInJson(FlatLightRoomAmbientInfo info) => IsRoomAmbientInJson(info.roomName);

    public bool IsRoomAmbientInJson(string roomName) => AmbientOf(roomName) is not null;

    public float GetJsonRoomAmbient(string roomName) => AmbientOf(roomName)?.roomAmbient ?? 0;

    public void DeleteJsonRoomAmbient(FlatLightRoomAmbientInfo info) =>
        RoomAmbients = Array.FindAll(RoomAmbients, each => each.roomName != info.roomName);

    private FlatLightRoomAmbientInfo? AmbientOf(string roomName) => Array.Find(RoomAmbients, each => each.roomName == roomName);
}
