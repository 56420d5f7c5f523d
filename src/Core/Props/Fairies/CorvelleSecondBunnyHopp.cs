namespace Framework.Custom;

/// <summary>A bunny that shows its next trick at each press, round and round.</summary>
[Saved]
public class CorvelleSecondBunnyHopp : Prop
{
    private const float JUST_LANDED = 0.001f; // seconds after a trick

    private readonly string[] animationNames =
        ["BunnyAnimation", "BunnyAnimation2", "BunnyAnimation3", "BunnyAnimation4", "BunnyAnimation5"];

    private Clickable clickable = null!;
    private Animator bunnyAnimation = null!;
    private int currentAnimation; // the next one

    protected override void Start()
    {
        clickable = GetRequiredComponent<Clickable>();
        bunnyAnimation = GetRequiredComponent<Animator>();
        WhenPressed(clickable, ShowTrick);
        CallLater(nameof(UpdateSortingOrder), JUST_LANDED); // it comes back at home, wherever it was saved
    }

    /// <summary>It is drawn before and behind others by where it has landed.</summary>
    public void UpdateSortingOrder() => clickable.sortingGroup?.SortingOrder = ComponentExtensions.GetOrderByY(Transform.Y);

    private void ShowTrick()
    {
        bunnyAnimation.Play(animationNames[currentAnimation]);
        currentAnimation = (currentAnimation + 1) % animationNames.Length;
        CallLater(nameof(UpdateSortingOrder), bunnyAnimation.StateLength + JUST_LANDED);
    }
}
