using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A sheet of paper that fills the screen, for a finger to sign. The signature is finished some seconds after the last stroke.
/// </summary>
[Saved]
public class CheckSignature : RawImageDrawer
{
    // Lengths of a stroke within one frame, in the units of the canvas.
    private const float SHORTEST_STROKE = 0.01f; // what is shorter is not drawn yet
    private const float SHORTEST_HEARD_STROKE = 0.02f;

    private const float SECONDS_TO_BEGIN = 10; // if nobody signs, the sheet is finished after this time

    public bool canDraw; // whether a finger is on the sheet, and draws
    public float penWidth = 0.01f; // half the width of a line, as a share of the sheet's height
    public Color penColor;
    public float delay = 4; // seconds from the last stroke until the signature is finished
    public bool hideAtStart = true; // until other code switches this object on
    public ActionAudioControl? drawSound;

    private Vector2 _strokeEnd; // in the units of the canvas, from its lower left corner

    public event Action? OnFinished;

    protected override void Start()
    {
        Texture? paper = raw.Texture.OrNone(); // gives the drawing its size
        BeforeSave(() => SetRawTexture(paper)); // the drawing can't be saved; Update shows it again after the save
        texture = paper is null ? new RenderTexture() : new RenderTexture(paper.Width, paper.Height, depth: 16);
        texture.Name = "signature";
        texture.HideFlags = NEVER_SAVE;
        canDraw = false;
        width = raw.RectTransform.Rect.Width;
        height = raw.RectTransform.Rect.Height;
        base.Start(); // shows the texture, so it must exist by now

        CleanBoard(countdown: false);
        WhenGone(() => CancelCalls(nameof(Finished)));
        if (hideAtStart) GameObject.IsActiveSelf = false;
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        OpenViews.Add(this, PutAway);
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        OpenViews.Remove(this);
    }

    protected override void Update(float seconds)
    {
        if (raw == null) return;
        if (raw.Texture != texture) SetRawTexture(texture); // a save had put the blank paper there
        if (Input.PointerWentDown) // anywhere, since the sheet fills the screen
        {
            _strokeEnd = GetScreenToViewPosition(Input.PointerPosition);
            canDraw = true;
            CancelCalls(nameof(Finished));
        }
        if (canDraw) DrawToFinger();
        if (Input.PointerWentUp)
        {
            StopDrawing();
            FinishAfter(delay);
        }
    }

    /// <summary>Wipes the signature off the sheet.</summary>
    /// <param name="countdown">Whether the sheet is finished after a while, even if nobody signs.</param>
    public void CleanBoard(bool countdown)
    {
        if (countdown) FinishAfter(SECONDS_TO_BEGIN);
        ResetRendererAndGL(Color.Clear);
    }

    /// <summary>Tells that the signature is finished.</summary>
    public void Finished() => OnFinished?.Invoke();

    /// <summary>Turns a position on the screen, in pixels, into the units of the canvas.</summary>
    public Vector2 GetScreenToViewPosition(Vector2 screenPosition)
    {
        Vector3 share = Camera.Main?.ScreenToViewport(screenPosition.WithZ(0)) ?? default;
        return share.XY() * new Vector2(width, height);
    }

    /// <summary>Closes the sheet for the back key, without a signature. Whatever opens the sheet switches its canvas on again.</summary>
    private void PutAway()
    {
        StopDrawing();
        CancelCalls(nameof(Finished));
        Canvas.Containing(Transform)?.GameObject.IsActiveSelf = false;
    }

    private void StopDrawing()
    {
        drawSound?.Revert();
        canDraw = false;
    }

    /// <summary>Finishes the signature after some seconds, unless a finger touches the sheet before.</summary>
    private void FinishAfter(float seconds)
    {
        CancelCalls(nameof(Finished));
        CallLater(nameof(Finished), seconds);
    }

    private void DrawToFinger()
    {
        Vector2 finger = GetScreenToViewPosition(Input.PointerPosition);
        float length = Vector2.Distance(_strokeEnd, finger);
        if (length <= SHORTEST_STROKE) return;
        SetupGraphicsAndDrawLine(_strokeEnd, finger, penWidth, penColor, smooth: true);
        if (length > SHORTEST_HEARD_STROKE && drawSound is { isOn: false }) drawSound.Execute();
        _strokeEnd = finger;
    }
}
