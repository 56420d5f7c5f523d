using Framework.Actions;

namespace Framework.Custom;

/// <summary>A small fish plays hide-and-seek behind a turtle: it pops up here and there, and ducks away again.</summary>
public class CorvelleFirstTurtle : Prop
{
    private const float SHORTEST = 0.5f; // seconds
    private const float LONGEST = 2; // seconds

    public GameObject fish = null!; // its flip book shows how it ducks
    public List<Vector3> positionsToSpawn = []; // in the world, at least one

    private readonly VaryingWait _while = new();
    private Clickable _touch = null!;
    private SpriteRenderer _picture = null!;
    private ActionSpriteAnimator _ducking = null!;

    protected override void Start()
    {
        _touch = fish.GetComponent<Clickable>()!;
        _picture = fish.GetComponent<SpriteRenderer>()!;
        _ducking = fish.GetComponent<ActionSpriteAnimator>()!;
        WhenPressed(_touch, CorvelleFirstTurtle_onPointerDown);
        SetThere(false);
        StartRoutine(IE_Play(isUp: false));
    }

    // It stays a little longer to be looked at.
    private void CorvelleFirstTurtle_onPointerDown()
    {
        StopAllRoutines();
        StartRoutine(IE_Play(isUp: true));
    }

    // The game has no end, so it leaves no garbage: the fish is never switched off, and its flip book is turned by hand.
    private IEnumerator IE_Play(bool isUp)
    {
        while (true)
        {
            if (!isUp)
            {
                yield return _while.Seconds(Chance.Range(SHORTEST, LONGEST));
                SpawnFish();
            }
            while (_ducking.currentIndex > 0) yield return TurnBy(-1);
            yield return _while.Seconds(Chance.Range(SHORTEST, LONGEST));
            while (_ducking.currentIndex < _ducking.AnimationStatesCount - 1) yield return TurnBy(1);
            HideFish();
            isUp = false;
        }
    }

    private Wait TurnBy(int frames)
    {
        _ducking.Display(_ducking.currentIndex + frames, 0);
        return Wait.Seconds(_ducking.changeInterval);
    }

    private void SpawnFish()
    {
        fish.Transform.Position = positionsToSpawn[Chance.Range(0, positionsToSpawn.Count)];
        _ducking.Display(_ducking.AnimationStatesCount - 1, 0);
        SetThere(true);
    }

    private void HideFish() => SetThere(false);

    private void SetThere(bool isThere) => _picture.IsEnabled = _touch.IsEnabled = isThere;
}
