namespace Framework.Core;

/// <summary>
/// Makes a surface or a socket answer a thing that comes down on it with the sound and the effect of its material. A thing is dropped if it
/// falls onto the surface, and placed if a finger puts it there.
/// </summary>
[Saved]
public class ColliderMaterialEntity : Behaviour
{
    [RequiredField] public ColliderMaterial socketMaterial = null!; // of a socket or a surface
    public FrameworkEvent Dropped = new();
    public FrameworkEvent Placed = new();
    public Draggable? currentDraggable; // the thing that has come down last, until an effect has appeared; not every material has effects

    public enum TriggerType { DroppedAndPlaced = 0, Dropped = 1, Placed = 2 }

    /// <summary>Answers a thing that has fallen onto the surface.</summary>
    /// <param name="target">Where the sound and the effect appear.</param>
    /// <param name="volume">From 0 to 1.</param>
    public void TriggerDropped(Transform target, Draggable draggable, float volume)
    {
        currentDraggable = draggable;
        TriggerDropped(target, volume);
    }

    public void TriggerDropped(Transform target, float volume) => React(TriggerType.Dropped, target, volume, Dropped);

    /// <summary>Answers a thing that a finger has put onto the surface.</summary>
    /// <param name="target">Where the sound and the effect appear.</param>
    /// <param name="volume">From 0 to 1.</param>
    public void TriggerPlaced(Transform target, Draggable draggable, float volume)
    {
        currentDraggable = draggable;
        TriggerPlaced(target, volume);
    }

    public void TriggerPlaced(Transform target, float volume) => React(TriggerType.Placed, target, volume, Placed);

    /// <summary>Plays the material's sound and shows its effect, on whatever occasion.</summary>
    /// <returns>The effect, if the material has one.</returns>
    public GameObject? Trigger(Transform target, float volume)
    {
        TriggerSound(target, volume);
        return TriggerSpawn(target);
    }

    /// <summary>Whether the material answers on an occasion.</summary>
    public bool CheckMaterialAndTriggerType(TriggerType type)
    {
        if (socketMaterial == null)
        {
            Debug.LogError($"The SocketMaterial found on {Name} is NULL!", this);
            return false;
        }
        return socketMaterial.triggerType == TriggerType.DroppedAndPlaced || socketMaterial.triggerType == type;
    }

    public void TriggerSound(Transform target, float volume)
    {
        if (socketMaterial.audioClips is { Length: > 0 } clips)
            SoundManager.GetSoundManager()?.Play(clips[Chance.Range(0, clips.Length)], volume, is3D: true, target: target);
        else
            Debug.LogError($"The SocketMaterial found on {Name}is empty!", this);
    }

    /// <summary>Makes one of the material's effects appear.</summary>
    /// <returns>Null if the material has none.</returns>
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

    /// <summary>
    /// Draws an effect at the depth of the thing that caused it. If the material asks for it, this also mutes the sound that the thing is
    /// about to make as it lands.
    /// </summary>
    public void PostProcessing(GameObject? spawned)
    {
        if (currentDraggable == null || spawned == null) return;
        if (socketMaterial.overrideDropSound) currentDraggable.muteNextDropsound = true;
        MatchDepth(spawned, currentDraggable.sortingGroup);
        currentDraggable = null;
    }

    private static void MatchDepth(GameObject spawned, SortingGroup depth)
    {
        if (spawned.GetComponent<SortingGroup>() is { } group)
        {
            group.SortingLayerId = depth.SortingLayerId;
            group.SortingOrder = depth.SortingOrder;
        }
        else
        {
            foreach (ParticleSystemRenderer particles in spawned.GetComponentsBelow<ParticleSystemRenderer>())
            {
                particles.SortingLayerId = depth.SortingLayerId;
                particles.SortingOrder = depth.SortingOrder;
            }
        }
    }

    private void React(TriggerType occasion, Transform target, float volume, FrameworkEvent? reacted)
    {
        if (!CheckMaterialAndTriggerType(occasion)) return;
        PostProcessing(Trigger(target, volume));
        reacted?.Invoke();
    }
}
