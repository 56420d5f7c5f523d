namespace Content;

/// <summary>The materials of floors. Each decides what is heard, and what flies up, when a thing lands on it.</summary>
public static class Grounds
{
    public static readonly Asset<ColliderMaterial> Wood = Define("Wood", Sounds.Ground.Wood);
    public static readonly Asset<ColliderMaterial> Tiles = Define("Tiles", Sounds.Ground.Tiles);
    public static readonly Asset<ColliderMaterial> Carpet = Define("Carpet", Sounds.Ground.Carpet, Puff.Dust);
    public static readonly Asset<ColliderMaterial> Grass = Define("Grass", Sounds.Ground.Grass, Puff.Leaves);
    public static readonly Asset<ColliderMaterial> Sand = Define("Sand", Sounds.Ground.Sand, Puff.Dust);
    public static readonly Asset<ColliderMaterial> Snow = Define("Snow", Sounds.Ground.Snow, Precipitation.Flurry);
    public static readonly Asset<ColliderMaterial> Water = Define("Water", Sounds.Ground.Water, Puff.Drops);

    private static Asset<ColliderMaterial> Define(string name, SoundAsset[] sounds, Puff? puff = null) =>
        new($"Grounds/{name}", () => new ColliderMaterial
        {
            audioClips = sounds.Clips(),
            gameObjects = puff is null ? [] : [puff.Value.GameObject],
        });
}
