namespace Framework.Core.Managers;

// What the phones of the family can call: each game writes its tasks into the shared folder, and lists them in the shared save.
public partial class PhoneSystemManager
{
    private const int TASK_BUFFER_SIZE = 20000;

    public bool IsTaskOnDisk(string taskId) => Saves.PhoneTaskExistsOnDisk(taskId);

    public List<PhoneTaskInfo> GetDataTasks() => [.. data.OrNone()?.tasks ?? []];

    /// <summary>The family's tasks, then this app's own.</summary>
    public IEnumerable<ShareableVehicleTaskInfoJSON> GetJsonTasks() => Saves.GetPhoneTasks();

    /// <summary>A task's icon: the one that came with it, or this game's own.</summary>
    public Sprite? LoadTaskSprite(string taskId)
    {
        if (_roomManager.OrNone()?.CurrentRoom?.RoomSaver.LoadShareableTaskTexture(taskId) is { } texture)
            return Sprite.Create(texture);

        Sprite? icon = null;
        foreach (PhoneTaskInfo task in GetDataTasks().Where(task => task.taskId == taskId))
        {
            if (task.Icon == null) Debug.LogWarning($"Missing texture for {taskId}", this);
            else icon = task.Icon;
        }
        return icon;
    }

    public List<Sprite> LoadTasksSprites() =>
        [.. _roomManager?.CurrentRoom?.RoomSaver.LoadShareableTasksTextures().Select(texture => Sprite.Create(texture)) ?? []];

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
            if (!IsTaskOnDisk(task.taskId) && IsOfferedHere(task)) SaveTask(task, writer);
        }
    }

    private bool IsOfferedHere(PhoneTaskInfo task) =>
        task.Icon != null && task.template.OrNone()?.GetComponent<Shareable>() is not null
        && (task.targetGameId == 0 || _appManager?.IsActiveGame(task.targetGameId) == true);

    private void SaveTask(PhoneTaskInfo task, SerializationWriter writer)
    {
        GameObject copy = Clone(task.template!);
        try
        {
            // A phone game moves to the phone's stage at once, but is written without it.
            copy.Transform.SetParent(null);
            copy.Name = copy.Name.Replace("(Clone)", "").ToLowerInvariant();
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
