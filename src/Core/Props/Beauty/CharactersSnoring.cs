using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Makes people who sleep in a bed snore from time to time.</summary>
[Saved]
public class CharactersSnoring : Prop
{
    private const float SETUP_DELAY = 0.3f; // seconds
    private const float SNORING_SECONDS = 5;
    private const float SECONDS_BETWEEN_SNORES = 5;

    public AudioClip? adultMaleClip;
    public AudioClip? malesClip; // for male teenagers and children
    public AudioClip? femalesClip; // for women, teenagers and girls
    public AudioClip? babyClip;

    private AudioController? _adultMale;
    private AudioController? _males;
    private AudioController? _females;
    private AudioController? _baby;
    private Routine? _snoring;

    private CharacterController? Sleeper => GetComponentBelow<CharacterController>();

    protected override void Start() => StartRoutine(IE_SetUp());

    private IEnumerator IE_SetUp()
    {
        yield return Wait.Seconds(SETUP_DELAY);
        _adultMale = this.AllocateLoop(adultMaleClip);
        _males = this.AllocateLoop(malesClip);
        _females = this.AllocateLoop(femalesClip);
        _baby = this.AllocateLoop(babyClip);
        Socket? bed = GetComponent<Socket>();
        WhenReceived(bed, _ => StartSnoring());
        WhenRemoved(bed, _ => StopSnoring());
        StartSnoring(); // for a person who was asleep here at the end of the last visit
    }

    private void StartSnoring()
    {
        if (Sleeper is not null) Restart(ref _snoring, IE_Snore());
    }

    private void StopSnoring()
    {
        StopRoutine(_snoring);
        Silence();
    }

    private IEnumerator IE_Snore()
    {
        while (true)
        {
            bool snoresNow = Chance.Range(0, 2) == 1;
            if (snoresNow)
            {
                FindVoice(Sleeper)?.Play();
                yield return Wait.Seconds(SNORING_SECONDS);
            }
            Silence();
            yield return Wait.Seconds(SECONDS_BETWEEN_SNORES);
        }
    }

    private AudioController? FindVoice(CharacterController? sleeper)
    {
        if (sleeper is null) return null;
        if (sleeper.age == CharacterAge.Baby) return _baby;
        if (sleeper.gender == CharacterGender.Female) return _females;
        return sleeper.age == CharacterAge.Adult ? _adultMale : _males;
    }

    private void Silence()
    {
        _adultMale.OrNone()?.Stop();
        _males.OrNone()?.Stop();
        _females.OrNone()?.Stop();
        _baby.OrNone()?.Stop();
    }
}
