using static Framework.Extensions.CharacterAge;
using static Framework.Extensions.CharacterGender;

namespace Content;

/// <summary>
/// A kind of body, such as that of a man or a baby girl. All people of one kind have the same pictures of torso, arms and legs, the same
/// measures and the same voice.
/// </summary>
public sealed class BodyKind : Asset<CharacterData>
{
    public static readonly BodyKind Man = new("man", Male, Adult, Sounds.Voice.Man);
    public static readonly BodyKind Woman = new("woman", Female, Adult, Sounds.Voice.Woman);
    public static readonly BodyKind TeenBoy = new("teen-boy", Male, Teen, Sounds.Voice.TeenBoy);
    public static readonly BodyKind TeenGirl = new("teen-girl", Female, Teen, Sounds.Voice.TeenGirl);
    public static readonly BodyKind Boy = new("boy", Male, Child, Sounds.Voice.Boy);
    public static readonly BodyKind Girl = new("girl", Female, Child, Sounds.Voice.Girl);
    public static readonly BodyKind BabyBoy = new("baby", Male, Baby, Sounds.Voice.Baby);
    public static readonly BodyKind BabyGirl = new("baby", Female, Baby, Sounds.Voice.Baby);

    private readonly string _body;

    /// <param name="body">
    /// The folder of the body's pictures in Pictures/characters, and the name of its measures in rig.json. Boys and girls share them while
    /// they are babies.
    /// </param>
    private BodyKind(string body, CharacterGender gender, CharacterAge age, PersonVoice voice)
        : base($"People/{gender} {age}", () => MakeData(body, gender, age, voice))
    {
        _body = body;
        Gender = gender;
        Age = age;
        Voice = voice;
    }

    public CharacterGender Gender { get; }

    public CharacterAge Age { get; }

    public PersonVoice Voice { get; }

    public bool IsBaby => Age == Baby;

    // Positions in the rig count downwards, hence the minus.

    /// <summary>From the floor up to the hips, which are a person's pivot, in pixels.</summary>
    public float LegLength => -Rig.Number("hips/standing");

    /// <summary>From the hips up to the chin, in pixels.</summary>
    public float TorsoHeight => -Rig.Pair("head/at").Y;

    internal BodyRig Rig => new(_body);

    /// <param name="part">The file name of the picture, such as "arm-holding".</param>
    internal Picture Picture(string part) => PictureOf(_body, part);

    private static Picture PictureOf(string body, string part) => Pictures.Named($"characters/{body}/{part}");

    /// <summary>Describes the body for the framework, which poses people with this data.</summary>
    private static CharacterData MakeData(string body, CharacterGender gender, CharacterAge age, PersonVoice voice)
    {
        var rig = new BodyRig(body);
        var data = new CharacterData
        {
            Name = age == Baby ? $"{age}" : $"{gender} {age}",
            gender = gender,
            age = age,
            emotionsAudio = [.. voice.Emotions.Clips()],

            // The framework calls limbs that hang down "standing", and bent ones "sitting", even if they are arms.
            standingSprites = new() { state1 = PictureOf(body, "arm"), state2 = PictureOf(body, "leg") },
            sittingSprites = new() { state1 = PictureOf(body, "arm-holding"), state2 = PictureOf(body, "leg-sitting") },
            standingColliders = Layouts.OfLimbs(rig, armPose: "empty", legPose: "standing"),
            sittingColliders = Layouts.OfLimbs(rig, armPose: "holding", legPose: "sitting"),

            // The underwear of a leg: standing and sitting.
            underwearSprites = new() { state1 = PictureOf(body, "pants-leg"), state2 = PictureOf(body, "pants-leg-sitting") },

            // The head stays where it is when somebody sits down.
            standingPositions = Layouts.OfHead(rig),
            sittingPositions = Layouts.OfHead(rig),
        };
        data.OnBeforeSerialize(); // copies the dictionaries into the arrays that are saved
        return data;
    }
}
