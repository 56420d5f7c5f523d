namespace Framework.Core;

/// <summary>What a surface is made of: how it sounds, and what flies up, when a thing comes down on it.</summary>
[Saved]
public class ColliderMaterial : DataAsset
{
    public ColliderMaterialEntity.TriggerType triggerType;
    public bool overrideDropSound; // with an effect, the thing's own next sound is left out
    public AudioClip[] audioClips = []; // one by chance; at least one
    public bool saveSpawnedObjects;
    public GameObject[] gameObjects = []; // one by chance; each must remove itself
}
