namespace Framework.Core.Managers;

// The tasks that the toy phone offers. Each game of the family writes the tasks that it brings into files in the shared folder, and lists
// them in the shared save file. So the phone of one game can also call the vehicles of another.
//
// In names, "data tasks" are those that this game brings, and "json tasks" are those in the shared list. Elsewhere in this class, "json
// tasks" are sent vehicles.
public partial class PhoneSystemManager
{
    private const int TASK_BUFFER_SIZE = 20000; // bytes; the buffer grows if a task needs more

    public bool IsTaskOnDisk(string taskId) => Saves.PhoneTaskExistsOnDisk(taskId);

    /// <summary>Returns the tasks that this game brings.</summary>
    public List<PhoneTaskInfo> GetDataTasks() => [.. data.OrNone()?.tasks ?? []];

    /// <summary>Returns the tasks that are listed for the whole family, and then those that are listed for this game alone.</summary>
    public IEnumerable<ShareableVehicleTaskInfoJSON> GetJsonTasks() => Saves.GetPhoneTasks();

    /// <summary>Loads the icon of a task from the shared folder. If there is none, it returns the icon that this game has.</summary>
    public Sprite? LoadTaskSprite(string taskId)
    {
        if (_roomManager.OrNone()?.CurrentRoom?.RoomSaver.LoadShareableTaskTexture(taskId) is { } texture)
            return Sprite.Create(texture);

        Sprite? icon = null;
        foreach (PhoneTaskInfo task in GetDataTasks())
        {
            if (task.taskId != taskId) continue;
            if (task.Icon == null) Debug.LogWarning($"Missing texture for {taskId}", this);
            else icon = task.Icon;
        }
        return icon;
    }

    public List<Sprite> LoadTasksSprites() =>
        [.. _roomManager?.CurrentRoom?.RoomSaver.LoadShareableTasksTextures().Select(texture => Sprite.Create(texture)) ?? []];

    /// <summary>Writes those of this game's tasks that are not in the shared folder yet. A file that is there stays as it is.</summary>
    private void SaveTasksToDiskAndJson()
    {
        if (data == null)
        {
            Debug.LogWarning("No data assigned to Phone system manager!", this);
            return;
        }
        var writer = new SerializationWriter(TASK_BUFFER_SIZE);
        foreach (PhoneTaskInfo task in data.tasks)
        {
            if (!IsTaskOnDisk(task.taskId) && CanBeSaved(task)) SaveTask(task, writer);
        }
    }

    private bool CanBeSaved(PhoneTaskInfo task)
    {
        bool isComplete = task.Icon != null && task.template.OrNone()?.GetComponent<Shareable>() is not null;
        bool belongsToThisGame = task.targetGameId == 0 || _appManager?.IsActiveGame(task.targetGameId) == true; // 0 stands for all games
        return isComplete && belongsToThisGame;
    }

    /// <summary>Writes the files of a task, and lists it for the whole family. A room must be open, whose saver writes them.</summary>
    private void SaveTask(PhoneTaskInfo task, SerializationWriter writer)
    {
        GameObject copy = Clone(task.template!);
        try
        {
            copy.Transform.SetParent(null); // a small game moves itself below another object when it is created; that must not be saved
            copy.Name = copy.Name.Replace("(Clone)", "").ToLowerInvariant(); // also names the file
            RoomSaver saver = _roomManager!.CurrentRoom!.RoomSaver;
            saver.SaveShareableToDisk(copy, writer);
            saver.SaveTextureToDisk(task.Icon!.Texture);
            Saves.SavePhoneTask(
                task.taskId, _appManager?.GetIdentifierFromGameId(task.targetGameId) ?? "",
                task.screenType, task.showIntermediaryScreen, task.limitToTargetGame);
            Log($"Saved task with id {task.taskId}");
        }
        finally
        {
            DestroyNow(copy);
        }
    }
}
