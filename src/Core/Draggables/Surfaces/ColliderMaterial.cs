namespace Framework.Core;

/// <summary>What a surface is made of: how it sounds, and what flies up, when a thing comes down on it.</summary>
[Saved]
public class ColliderMaterial : DataAsset
{
    public ColliderMaterialEntity.TriggerType triggerType;
    public bool overrideDropSound; // whether an effect keeps the thing itself from making a sound
    public AudioClip[] audioClips = []; // one of them is played, by chance; there must be at least one
    public bool saveSpawnedObjects;
    public GameObject[] gameObjects = []; // the effects, of which one appears by chance; each must remove itself
}
