using Framework.Extensions;

namespace Framework.Custom;

/// <summary>The fish tails that people can wear, and the rooms in which they wear them.</summary>
public class CorvelleManagerData : DataAsset
{
    public float underwaterGravity = 1; // how fast people with a tail sink: 1 is as fast as people fall on land
    public CharacterFishTail[] normalFishTails = []; // for every age but babies
    public CharacterFishTail[] babyFishTails = [];
    public string[] underwaterRooms = []; // the names of the rooms

    public CharacterFishTail[] TailsFor(CharacterAge age) => age == CharacterAge.Baby ? babyFishTails : normalFishTails;
}
