using System.Globalization;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A machine that prints tickets. Two buttons choose a number from 0 to 9, and a third one prints that many tickets.</summary>
[Saved]
public class TicketDispenser : Prop
{
    private const float SECONDS_PER_TICKET = 0.6f;
    private const float PRINTED_TICKET_Y = -0.2f; // units from the slot to a ticket that has slid out
    private const int MAX_COUNT = 9;

    public TextMesh textMesh = null!; // shows the number
    public Clickable leftClickable = null!; // chooses fewer tickets
    public Clickable rightClickable = null!; // chooses more tickets
    public Clickable spawnerClickable = null!; // prints
    public HoldingSimpleSpawner holdingSimpleSpawner = null!; // makes the tickets
    public SpriteRenderer disabledCheckButtonSpriteRender = null!; // covers the print button while the machine prints

    private int _ticketCount;

    protected override void Start()
    {
        var printing = new Work(
            this, IE_Print, cleanUp: () => ShowPrinting(false), leftClickable, rightClickable, spawnerClickable);
        WhenTapped(leftClickable, DecrementCounter);
        WhenTapped(rightClickable, IncrementCounter);
        WhenTapped(spawnerClickable, printing.Begin);

        // The child may have left while a ticket slid out.
        foreach (Draggable ticket in GetComponentsBelow<Draggable>())
        {
            ticket.Transform.LocalPosition = new Vector3(0, PRINTED_TICKET_Y, 0);
            ticket.draggableCollider.IsEnabled = true;
        }
        ShowPrinting(false);
        SetCount(0);
    }

    /// <summary>Chooses one ticket more. After the highest number comes 0.</summary>
    public void IncrementCounter() => SetCount(_ticketCount == MAX_COUNT ? 0 : _ticketCount + 1);

    /// <summary>Chooses one ticket fewer. After 0 comes the highest number.</summary>
    public void DecrementCounter() => SetCount(_ticketCount == 0 ? MAX_COUNT : _ticketCount - 1);

    private IEnumerator IE_Print()
    {
        ShowPrinting(true);
        for (int left = _ticketCount; left > 0; left--)
        {
            if (holdingSimpleSpawner.TryToSpawn(out GameObject? ticket)) SlideOut(ticket);
            yield return Wait.Seconds(SECONDS_PER_TICKET);
            DecrementCounter();
        }
    }

    // Nobody can take a ticket before it is out.
    private static void SlideOut(GameObject ticket)
    {
        Collider2D touchArea = ticket.GetRequiredComponent<Draggable>().draggableCollider;
        touchArea.IsEnabled = false;
        ticket.Transform.TweenLocalY(PRINTED_TICKET_Y, SECONDS_PER_TICKET).WhenComplete(() => touchArea.IsEnabled = true);
    }

    private void ShowPrinting(bool isPrinting) => disabledCheckButtonSpriteRender.IsEnabled = isPrinting;

    private void SetCount(int count)
    {
        _ticketCount = count;
        textMesh.Text = count.ToString(CultureInfo.InvariantCulture);
    }
}
