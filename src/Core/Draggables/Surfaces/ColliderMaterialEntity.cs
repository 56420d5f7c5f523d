namespace Framework.Core;

/// <summary>On a surface or socket: it answers a thing that comes down on it with its material's sound and effect.</summary>
[Saved]
public class ColliderMaterialEntity : Behaviour
{
    [RequiredField] public ColliderMaterial socketMaterial = null!;
    public FrameworkEvent Dropped = new();
    public FrameworkEvent Placed = new();
    public Draggable? currentDraggable; // the thing that it is answering

    public enum TriggerType { DroppedAndPlaced = 0, Dropped = 1, Placed = 2 }

    public void TriggerDropped(Transform target, Draggable draggable, float volume)
    {
        currentDraggable = draggable;
        TriggerDropped(target, volume);
    }

    public void TriggerDropped(Transform target, float volume) => React(TriggerType.Dropped, target, volume, Dropped);

    public void TriggerPlaced(Transform target, Draggable draggable, float volume)
    {
        currentDraggable = draggable;
        TriggerPlaced(target, volume);
    }

    public void TriggerPlaced(Transform target, float volume) => React(TriggerType.Placed, target, volume, Placed);

    /// <summary>Sound and effect, whatever the occasion; returns the effect, if there is one.</summary>
    public GameObject? Trigger(Transform target, float volume)
    {
        TriggerSound(target, volume);
        return TriggerSpawn(target);
    }

    public bool CheckMaterialAndTriggerType(TriggerType type)
    {
        if (socketMaterial != null)
            return socketMaterial.triggerType == TriggerType.DroppedAndPlaced || socketMaterial.triggerType == type;
        Debug.LogError($"The SocketMaterial found on {Name} is NULL!", this);
        return false;
    }

    public void TriggerSound(Transform target, float volume)
    {
        if (socketMaterial.audioClips is { Length: > 0 } clips)
            SoundManager.GetSoundManager()?.Play(clips[Chance.Range(0, clips.Length)], volume, is3D: true, target: target);
        else
            Debug.LogError($"The SocketMaterial found on {Name}is empty!", this);
    }

    public GameObject? TriggerSpawn(Transform target)
    {
        if (socketMaterial.gameObjects is not { Length: > 0 } templates) return null;
        if (templates[Chance.Range(0, templates.Length)].OrNone() is not { } template) return null;

        GameObject effect = Clone(template, target.Position, Quaternion.Identity, Transform);
        effect.Name = $"{template.Name} (ColliderMaterialFX)";
        effect.SetParent(target.Parent);
        if (!socketMaterial.saveSpawnedObjects) effect.HideFlags = NEVER_SAVE;
        return effect;
    }

    /// <summary>Draws the effect at the depth of the thing that caused it.</summary>
    public void PostProcessing(GameObject? spawned)
    {
        if (currentDraggable == null || spawned == null) return;
        if (socketMaterial.overrideDropSound) currentDraggable.muteNextDropsound = true;

        (int, int) depth = (currentDraggable.sortingGroup.SortingLayerId, currentDraggable.sortingGroup.SortingOrder);
        if (spawned.GetComponent<SortingGroup>() is { } group)
        {
            (group.SortingLayerId, group.SortingOrder) = depth;
        }
        else
        {
            foreach (ParticleSystemRenderer particles in spawned.GetComponentsBelow<ParticleSystemRenderer>())
                (particles.SortingLayerId, particles.SortingOrder) = depth;
        }
        currentDraggable = null;
    }

    private void React(TriggerType occasion, Transform target, float volume, FrameworkEvent? reacted)
    {
        if (!CheckMaterialAndTriggerType(occasion)) return;
        PostProcessing(Trigger(target, volume));
        reacted?.Invoke();
    }
}
