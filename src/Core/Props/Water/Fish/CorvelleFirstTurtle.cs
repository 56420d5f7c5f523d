using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// A small fish that plays hide-and-seek behind a turtle. It pops up at one spot after another, looks out for a moment, and ducks away.
/// </summary>
public class CorvelleFirstTurtle : Prop
{
    // The shortest and the longest time for which the fish stays up, and for which it then stays away.
    private const float MIN_STAY_SECONDS = 0.5f;
    private const float MAX_STAY_SECONDS = 2;

    public GameObject fish = null!; // has an ActionSpriteAnimator, whose pictures show how the fish ducks
    public List<Vector3> positionsToSpawn = []; // where the fish pops up, in the world; at least one

    private readonly VaryingWait _stay = new();
    private Clickable _touch = null!;
    private SpriteRenderer _picture = null!;
    private ActionSpriteAnimator _ducking = null!;

    private int LastPicture => _ducking.AnimationStatesCount - 1; // the fish has ducked completely

    protected override void Start()
    {
        _touch = fish.GetComponent<Clickable>()!;
        _picture = fish.GetComponent<SpriteRenderer>()!;
        _ducking = fish.GetComponent<ActionSpriteAnimator>()!;
        WhenPressed(_touch, StayUp);
        SetVisible(false);
        StartRoutine(IE_PlayHideAndSeek(beginsVisible: false));
    }

    /// <summary>Makes a fish that is touched come up completely, and wait again before it ducks.</summary>
    private void StayUp()
    {
        StopAllRoutines();
        StartRoutine(IE_PlayHideAndSeek(beginsVisible: true));
    }

    // This runs for as long as the room is open, so it must leave no garbage. That is why the fish is never switched off, and why its
    // pictures are changed here, one by one, instead of by executing the animator.
    private IEnumerator IE_PlayHideAndSeek(bool beginsVisible)
    {
        bool isVisible = beginsVisible;
        while (true)
        {
            if (!isVisible)
            {
                yield return StayForAWhile();
                AppearSomewhere();
            }

            // The fish comes up, looks out, and ducks.
            while (_ducking.currentIndex > 0) yield return ShowPicture(_ducking.currentIndex - 1);
            yield return StayForAWhile();
            while (_ducking.currentIndex < LastPicture) yield return ShowPicture(_ducking.currentIndex + 1);

            SetVisible(false);
            isVisible = false;
        }
    }

    private Wait StayForAWhile() => _stay.Seconds(Chance.Range(MIN_STAY_SECONDS, MAX_STAY_SECONDS));

    /// <returns>The time for which the picture should be seen.</returns>
    private Wait ShowPicture(int index)
    {
        _ducking.Display(index, newDirection: 0);
        return Wait.Seconds(_ducking.changeInterval);
    }

    /// <summary>Puts the fish at a random spot, still ducked.</summary>
    private void AppearSomewhere()
    {
        fish.Transform.Position = positionsToSpawn[Chance.Range(0, positionsToSpawn.Count)];
        _ducking.Display(LastPicture, newDirection: 0);
        SetVisible(true);
    }

    private void SetVisible(bool isVisible)
    {
        _touch.IsEnabled = isVisible;
        _picture.IsEnabled = isVisible;
    }
}
