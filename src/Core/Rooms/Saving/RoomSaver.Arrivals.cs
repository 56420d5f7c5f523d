namespace Framework.Core;

// Places the things that were sent to this room while it was not loaded. These are called unlinked, because none of the room's root objects
// leads to them in the file.
public sealed partial class RoomSaver
{
    /// <summary>
    /// Offers each thing that was sent to this room to the handlers in <see cref="handledUnlinked"/>. A thing that none of them takes is
    /// sent home, or stays where it is if this room is its home.
    /// </summary>
    public void HandleUnlinkedObjects(SimpleList<GameObject> unlinked)
    {
        if (unlinked.Count == 0) return;

        using NonZeroIntSet identifiersAtHome = ReadIdentifiersAtHome();
        foreach (GameObject arrival in unlinked.AsSpan())
        {
            if (arrival == null) continue; // destroyed while an earlier thing was placed
            int identifier = Database.GetIdentifier(arrival.InstanceId);
            bool isAtHome = identifiersAtHome.Contains(identifier);
            bool isTaken = handledUnlinked.AnyTrue(arrival, identifier, isAtHome); // asks the handlers, and the first that can takes it
            if (isTaken) continue;

            // RoomRespawnHandler takes whatever is at home here, so this error means that it is missing.
            if (isAtHome) Debug.LogError($"{GetType()} Unlinked GameObject original from this game was not handled: {arrival}");
            else SendHome(arrival, identifier);
        }
    }

    // Reads the identifiers of all that is at home in this room. If their file is missing, the room has to open all the same, and its next
    // save writes the file.
    private NonZeroIntSet ReadIdentifiersAtHome()
    {
        string path = _saveManager.GetInitialIdentifiersFilePath(_roomIdentifier);
        return SaveFiles.Current.FileExists(path) ? RoomLoadHandler.LoadInitialIdentifiers(path) : new NonZeroIntSet(0);
    }

    private void SendHome(GameObject arrival, int identifier)
    {
        try
        {
            RestoreToInitialRoom(arrival, identifier);
            Object.Destroy(arrival); // RestoreToInitialRoom leaves objects that are never saved
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            LogStay(arrival, error);
        }
    }
}
