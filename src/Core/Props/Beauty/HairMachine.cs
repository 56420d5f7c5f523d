using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// A hairdresser's chair with a hood and a window. In the window are heads with hairstyles to choose from. After a press of the OK button,
/// the person in the chair gets the chosen style. If the machine doesn't know their old style yet, it adds that to the window.
/// </summary>
[Saved]
public class HairMachine : Prop
{
    private const float SECONDS_TO_MOVE_HOOD = 0.5f;

    public Transform? hairChanger; // the hood
    public float offsetFromFace = 0.25f; // units from the eyes up to the rim of the hood
    public Socket sittingSocket = null!; // the chair
    public Clickable okClickable = null!;
    public Scrollable adultScrollable = null!; // the row of heads for everybody but babies, in the order of 'hairs'
    public Scrollable babyScrollable = null!; // the row of heads for babies, in the order of 'babyHairs'
    public ActionBaseAnimator? idleAnimator; // blinks while the machine has nothing to do
    public ActionBaseAnimator workingAnimator = null!; // runs while the machine works, and ends when the hair is done
    public GameObject adultHead = null!; // the template of a bald head
    public GameObject babyHead = null!; // the template of a baby's bald head
    public GameObject? logo; // in the window while nobody sits in the chair
    public List<HairItem> hairs = []; // the styles for everybody but babies
    public List<HairItem> babyHairs = []; // the styles for babies
    public CircleCollider2D[] colliders = []; // the touch areas of all buttons; a button can't be pressed while its area is off
    public bool babyScrollableIsOn; // whether a baby sits in the chair, or was the last to sit there
    public int defaultSortingOrder = -7; // of a hidden row of heads, behind the window
    public int showingSortingOrder = -2; // of the row of heads that is shown
    public bool keepCharacterHairColor; // if not, people get the colour of the hair in the window, too
    public Transform? cloneParent; // only the save format asks for it
    public float hairChangerYPos; // the world's y at which the hood hangs while nobody sits in the chair; 0 until that is known

    private SortingGroup? _adultHeads;
    private SortingGroup? _babyHeads;
    private bool _isWorking; // whether the sitter gets the chosen hair when workingAnimator ends

    private CharacterController? Sitter => sittingSocket.GetComponentBelow<CharacterController>();

    private List<HairItem> HairsInUse => babyScrollableIsOn ? babyHairs : hairs;

    private Scrollable ScrollableInUse => babyScrollableIsOn ? babyScrollable : adultScrollable;

    protected override void Start()
    {
        if (hairChangerYPos == 0 && hairChanger != null) hairChangerYPos = hairChanger.Y;
        _adultHeads = adultScrollable.GetComponent<SortingGroup>();
        _babyHeads = babyScrollable.GetComponent<SortingGroup>();
        idleAnimator.OrNone()?.Execute();

        WhenReceived(sittingSocket, _ => Welcome());
        WhenRemoved(sittingSocket, _ => SeeOff());
        WhenTapped(okClickable, BeginWork);
        workingAnimator.OnAnimationEnd += WorkingAnimator_OnAnimationEnd;
        WhenGone(() => workingAnimator.OnAnimationEnd -= WorkingAnimator_OnAnimationEnd);
        BeforeSave(FinishAtOnce);

        if (Sitter is null) SeeOff();
        else Welcome();
        hairChanger.KillTweens(complete: true); // the hood is in place from the start
    }

    private void Welcome()
    {
        if (Sitter is not { } sitter) return; // a doll sits there, and the machine stays off
        EnableButtons(true);
        ShowHairsFor(sitter);
        if (sitter.socketData.face.OrNone() is { } face) MoveHood(face.Transform.Y + offsetFromFace);
    }

    private void SeeOff()
    {
        if (_isWorking) BreakOffWork();
        EnableButtons(false);
        ShowHeads(null);
        MoveHood(hairChangerYPos);
    }

    /// <summary>Shows the styles for a person's age in the window. If their own isn't among them, it is added.</summary>
    private void ShowHairsFor(CharacterController sitter)
    {
        babyScrollableIsOn = sitter.age == CharacterAge.Baby;
        ShowHeads(ScrollableInUse);
        if (sitter.FindOwn<CharacterHair>() is { } hair && IsNewHair(hair)) AddNewHairToList(hair);
    }

    private void BeginWork()
    {
        idleAnimator.OrNone()?.Pause();
        EnableButtons(false);
        _isWorking = true;
        workingAnimator.Execute();
    }

    // The animation also ends when it is reset, after the work was finished at once or broken off.
    private void WorkingAnimator_OnAnimationEnd(object sender, int index, int length)
    {
        if (_isWorking) FinishWork();
    }

    /// <summary>Gives the sitter the chosen hair, and gets ready for the next choice.</summary>
    private void FinishWork()
    {
        _isWorking = false;
        EnableButtons(Sitter is not null);
        GiveChosenHair();
        idleAnimator.OrNone()?.Execute();
    }

    private void GiveChosenHair()
    {
        HairItem? chosen = HairsInUse.ElementAtOrDefault(ScrollableInUse.current);
        if (Sitter is { } sitter && chosen?.characterHair.OrNone() is { } style)
            Hairdresser.Restyle(sitter, style, chosen.hairLocalPos, keepCharacterHairColor);
    }

    /// <summary>Stops the machine when the person gets up too early. They keep their own hair.</summary>
    private void BreakOffWork()
    {
        _isWorking = false;
        workingAnimator.ResetAnimation(updateVisualState: true);
        idleAnimator.OrNone()?.Execute();
    }

    /// <summary>Gives the sitter the chosen hair now, since a save doesn't remember that the machine was at work.</summary>
    private void FinishAtOnce()
    {
        if (_isWorking)
        {
            FinishWork();
            workingAnimator.ResetAnimation(updateVisualState: true);
        }
        hairChanger.KillTweens(complete: true);
    }

    /// <summary>Whether a style is not in the window yet. Each style has a picture of its own, by which it is recognised.</summary>
    private bool IsNewHair(CharacterHair hair) =>
        !HairsInUse.Exists(item => item.characterHair.OrNone()?.normalSprite == hair.normalSprite);

    /// <summary>Adds a style to the window, on a head of its own at the end of the row.</summary>
    private void AddNewHairToList(CharacterHair hair)
    {
        GameObject head = Clone(babyScrollableIsOn ? babyHead : adultHead, ScrollableInUse.Transform);
        Vector2 position = hair.Transform.LocalXY;
        CharacterHair copy = Hairdresser.Copy(hair, head.Transform, position);
        copy.GameObject.AddComponent<FlatLightReceiver>();
        HairsInUse.Add(new HairItem { characterHair = copy, hairLocalPos = position }); // last, as the new head is the last of its row
        ScrollableInUse.Init(); // finds the new head
    }

    /// <summary>Shows a row of heads in the window, or the logo if it is null.</summary>
    private void ShowHeads(Scrollable? shown)
    {
        logo.OrNone()?.IsActiveSelf = shown is null;
        _adultHeads?.SortingOrder = shown == adultScrollable ? showingSortingOrder : defaultSortingOrder;
        _babyHeads?.SortingOrder = shown == babyScrollable ? showingSortingOrder : defaultSortingOrder;
    }

    private void EnableButtons(bool areEnabled)
    {
        foreach (CircleCollider2D button in colliders) button.IsEnabled = areEnabled;
    }

    /// <param name="y">In the world.</param>
    private void MoveHood(float y)
    {
        hairChanger.KillTweens();
        hairChanger.OrNone()?.TweenY(y, SECONDS_TO_MOVE_HOOD);
    }

    /// <summary>A style to choose in the window.</summary>
    [Saved]
    public class HairItem
    {
        public CharacterHair? characterHair; // on a head in the window
        public Vector2 hairLocalPos; // where the hair belongs on a head, in units from the chin
    }
}
