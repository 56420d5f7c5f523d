namespace Engine.Tests;

/// <summary>Writes down the contacts that begin and end on its object.</summary>
public sealed class ContactListener : Behaviour
{
    /// <summary>The contacts, such as "ball touched floor" or "ball left water". Several listeners may share a list.</summary>
    public List<string> Heard { get; set; } = [];

    /// <summary>What a test does when a contact with a solid thing begins.</summary>
    public Action<Contact2D>? OnTouched { get; set; }

    /// <summary>What a test does when a contact with a trigger begins.</summary>
    public Action? OnEntered { get; set; }

    /// <summary>How often the physics have told that a contact lasts.</summary>
    public int Steps { get; private set; }

    protected override void WhenTouched(Contact2D contact)
    {
        Heard.Add($"{Name} touched {contact.GameObject.Name}");
        OnTouched?.Invoke(contact);
    }

    protected override void WhenTouching(Contact2D contact) => Steps++;

    protected override void WhenUntouched(Contact2D contact) => Heard.Add($"{Name} untouched {contact.GameObject.Name}");

    protected override void WhenTriggerEntered(Collider2D other)
    {
        Heard.Add($"{Name} entered {other.Name}");
        OnEntered?.Invoke();
    }

    protected override void WhenInTrigger(Collider2D other) => Steps++;

    protected override void WhenTriggerLeft(Collider2D other) => Heard.Add($"{Name} left {other.Name}");
}
