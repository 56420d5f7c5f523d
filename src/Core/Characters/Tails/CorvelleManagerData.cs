using Framework.Extensions;

namespace Framework.Custom;

/// <summary>What there is to wear under water, and where that is.</summary>
public class CorvelleManagerData : DataAsset
{
    public float underwaterGravity = 1; // of whoever wears a tail
    public CharacterFishTail[] normalFishTails = []; // for every age but babies
    public CharacterFishTail[] babyFishTails = [];
    public string[] underwaterRooms = []; // by their names

    /// <summary>All that somebody of that age can wear.</summary>
    public CharacterFishTail[] TailsFor(CharacterAge age) => age == CharacterAge.Baby ? babyFishTails : normalFishTails;
}
