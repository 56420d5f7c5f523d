using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// A hairdresser's chair with a hood: whoever sits in it gets the hair that the head in the window wears. It learns each new
/// style that somebody brings along.
/// </summary>
[Saved]
public class HairMachine : Prop
{
    private const float HOOD_MOVES_FOR = 0.5f; // seconds

    public Transform? hairChanger; // the hood
    public float offsetFromFace = 0.25f; // units from the eyes up to its rim
    public Socket sittingSocket = null!;
    public Clickable okClickable = null!;
    // The heads in the window, in the order of the lists.
    public Scrollable adultScrollable = null!;
    public Scrollable babyScrollable = null!;
    public ActionBaseAnimator? idleAnimator;
    public ActionBaseAnimator workingAnimator = null!;
    // Templates of a bald head.
    public GameObject adultHead = null!;
    public GameObject babyHead = null!;
    public GameObject? logo; // in the window while nobody sits there
    public List<HairItem> hairs = [];
    public List<HairItem> babyHairs = [];
    public CircleCollider2D[] colliders = []; // of the buttons
    public bool babyScrollableIsOn;
    public int defaultSortingOrder = -7; // behind the window
    public int showingSortingOrder = -2;
    public bool keepCharacterHairColor;
    public Transform? cloneParent; // only the save format asks for it
    public float hairChangerYPos; // where the hood rests

    private SortingGroup? adultScrollableSg;
    private SortingGroup? babyScrollableSg;
    private bool _isWorking;

    private CharacterController? Sitter => sittingSocket.GetComponentBelow<CharacterController>();

    private List<HairItem> HairsInUse => babyScrollableIsOn ? babyHairs : hairs;

    private Scrollable ScrollableInUse => babyScrollableIsOn ? babyScrollable : adultScrollable;

    protected override void Start()
    {
        if (hairChangerYPos == 0 && hairChanger != null) hairChangerYPos = hairChanger.Y;
        adultScrollableSg = adultScrollable.GetComponent<SortingGroup>();
        babyScrollableSg = babyScrollable.GetComponent<SortingGroup>();
        idleAnimator.OrNone()?.Execute();

        WhenReceived(sittingSocket, _ => Welcome());
        WhenRemoved(sittingSocket, _ => SeeOff());
        WhenTapped(okClickable, Work);
        workingAnimator.OnAnimationEnd += WorkingAnimator_OnAnimationEnd;
        WhenGone(() => workingAnimator.OnAnimationEnd -= WorkingAnimator_OnAnimationEnd);
        BeforeSave(FinishAtOnce);

        if (Sitter is null) SeeOff();
        else Welcome();
        hairChanger.KillTweens(complete: true);
    }

    private void Welcome()
    {
        if (Sitter is not { } sitter) return; // a doll sits there
        babyScrollableIsOn = sitter.age == CharacterAge.Baby;
        SetButtonsAwake(true);
        Show(ScrollableInUse);
        if (sitter.FindOwn<CharacterHair>() is { } hair && IsNewHair(hair)) AddNewHairToList(hair);
        if (sitter.socketData.face.OrNone() is { } face) MoveHood(face.Transform.Y + offsetFromFace);
    }

    private void SeeOff()
    {
        if (_isWorking) BreakOff();
        SetButtonsAwake(false);
        Show(null);
        MoveHood(hairChangerYPos);
    }

    private void Work()
    {
        idleAnimator.OrNone()?.Pause();
        SetButtonsAwake(false);
        _isWorking = true;
        workingAnimator.Execute();
    }

    private void WorkingAnimator_OnAnimationEnd(object sender, int index, int length)
    {
        if (!_isWorking) return;
        _isWorking = false;
        SetButtonsAwake(Sitter is not null);
        HairItem? chosen = HairsInUse.ElementAtOrDefault(ScrollableInUse.current);
        if (Sitter is { } sitter && chosen?.characterHair.OrNone() is { } style)
            Hairdresser.Restyle(sitter, style, chosen.hairLocalPos, keepCharacterHairColor);
        idleAnimator.OrNone()?.Execute();
    }

    // Whoever got up in the middle keeps their hair, and the next one is not surprised by it.
    private void BreakOff()
    {
        _isWorking = false;
        workingAnimator.ResetAnimation(updateVisualState: true);
        idleAnimator.OrNone()?.Execute();
    }

    private void FinishAtOnce()
    {
        if (_isWorking) workingAnimator.ResetAnimation(updateVisualState: true);
        hairChanger.KillTweens(complete: true);
    }

    // A hat flattens only what shows of it.
    private bool IsNewHair(CharacterHair hair) =>
        !HairsInUse.Exists(item => item.characterHair.OrNone()?.normalSprite == hair.normalSprite);

    private void AddNewHairToList(CharacterHair hair)
    {
        GameObject head = Clone(babyScrollableIsOn ? babyHead : adultHead, ScrollableInUse.Transform);
        Vector2 position = hair.Transform.LocalXY;
        CharacterHair copy = Hairdresser.Copy(hair, head.Transform, position);
        copy.GameObject.AddComponent<FlatLightReceiver>();
        HairsInUse.Add(new HairItem { characterHair = copy, hairLocalPos = position });
        ScrollableInUse.Init();
    }

    private void Show(Scrollable? shown)
    {
        logo.OrNone()?.IsActiveSelf = shown is null;
        adultScrollableSg?.SortingOrder = shown == adultScrollable ? showingSortingOrder : defaultSortingOrder;
        babyScrollableSg?.SortingOrder = shown == babyScrollable ? showingSortingOrder : defaultSortingOrder;
    }

    private void SetButtonsAwake(bool areAwake)
    {
        foreach (CircleCollider2D button in colliders) button.IsEnabled = areAwake;
    }

    private void MoveHood(float y)
    {
        hairChanger.KillTweens();
        hairChanger.OrNone()?.TweenY(y, HOOD_MOVES_FOR);
    }

    /// <summary>A style to choose.</summary>
    [Saved]
    public class HairItem
    {
        public CharacterHair? characterHair; // on a head in the window
        public Vector2 hairLocalPos; // on its first wearer's head
    }
}
