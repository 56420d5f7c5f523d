namespace Framework.Core;

/// <summary>What a surface is made of: how it sounds, and what flies up, when a thing comes down on it.</summary>
[Saved]
public class ColliderMaterial : DataAsset
{
    public ColliderMaterialEntity.TriggerType triggerType; // on which occasions the sound is played and the effect appears
    public bool overrideDropSound; // whether a thing makes no sound of its own if an effect appears
    public AudioClip[] audioClips = []; // the sounds, of which one is played by chance; there must be at least one
    public bool saveSpawnedObjects; // whether an effect that has just appeared is saved with the room
    public GameObject[] gameObjects = []; // the effects, of which one appears by chance; each must remove itself
}
