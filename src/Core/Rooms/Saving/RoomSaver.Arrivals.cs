namespace Framework.Core;

// Places the things that were sent to this room while it was not loaded. They are called unlinked, because none of the room's root objects
// leads to them in the file.
public sealed partial class RoomSaver
{
    /// <summary>
    /// Offers each thing that was sent to this room to the handlers. A thing that none of them takes is sent home, unless this room is its
    /// home.
    /// </summary>
    public void HandleUnlinkedObjects(SimpleList<GameObject> unlinked)
    {
        if (unlinked.Count == 0) return;

        using NonZeroIntSet atHomeHere = ReadWhatIsAtHomeHere();
        foreach (GameObject arrival in unlinked.AsSpan())
        {
            if (arrival == null) continue;
            int identifier = Database.GetIdentifier(arrival.InstanceId);
            bool isAtHome = atHomeHere.Contains(identifier);
            bool isTaken = handledUnlinked.AnyTrue(arrival, identifier, isAtHome);
            if (isTaken) continue;

            if (isAtHome) Debug.LogError($"{GetType()} Unlinked GameObject original from this game was not handled: {arrival}");
            else SendHome(arrival, identifier);
        }
    }

    // If the file is missing, the room has to open all the same. Its next save writes the file.
    private NonZeroIntSet ReadWhatIsAtHomeHere()
    {
        string path = _saveManager.GetInitialIdentifiersFilePath(_roomIdentifier);
        return SaveFiles.Current.FileExists(path) ? RoomLoadHandler.LoadInitialIdentifiers(path) : new NonZeroIntSet(0);
    }

    private void SendHome(GameObject visitor, int identifier)
    {
        try
        {
            RestoreToInitialRoom(visitor, identifier);
            Object.Destroy(visitor);
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            LogStay(visitor, error);
        }
    }
}
