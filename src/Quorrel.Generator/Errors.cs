namespace Quorrel.Generator;

/// <summary>
/// The build errors of the save format. In the messages, {0} is the saved type or field. The comments tell what {1}, {2} and {3} are, in
/// the order in which <see cref="At"/> gets them.
/// </summary>
internal static class Errors
{
    private const string TABLE = FormatTable.FILE_NAME;

    // The row to add.
    public static readonly DiagnosticDescriptor NewType = Define("SAVE001", "Saved type is not in the table",
        "'{0}' is marked [Saved], but is not in " + TABLE + ". Take the mark off, or add this row: {1}");

    // The namespace in which the table has a type of the same name. This is the same error as before, with better advice.
    public static readonly DiagnosticDescriptor TypeInOtherNamespace = Define("SAVE001", "Saved type is not in the table",
        "'{0}' is marked [Saved], but is not in " + TABLE + ". It belongs in {1}.");

    // The field as it has to be declared, and where.
    public static readonly DiagnosticDescriptor MissingField = Define("SAVE002", "Saved field is missing",
        "'{0}' must save {1} {2}. A field is saved if it is public or [Saved], and its type can be saved.");

    // The field's name, and the row to add.
    public static readonly DiagnosticDescriptor ExtraField = Define("SAVE003", "Saved field is not in the table",
        "'{0}' would save '{1}', which " + TABLE + " does not list for it. Make the field private or mark it [NotSaved], or, "
        + "if the type was never released, add this row: {2}");

    // The names of the field and of the expected one.
    public static readonly DiagnosticDescriptor OtherOrder = Define("SAVE004", "Saved field is out of order",
        "'{0}' would save '{1}' where '{2}' is expected. Own fields come first, as declared; then inherited ones, "
        + "the nearest base first; the private fields of bases last.");

    // The field as it is declared, and as the table expects it.
    public static readonly DiagnosticDescriptor OtherFieldType =
        Define("SAVE005", "Saved field has another type", "'{0}' would save {1} where {2} is expected.");

    // The field's name, its id, and the expected id, both in hexadecimal digits.
    public static readonly DiagnosticDescriptor OtherId = Define("SAVE006", "Saved field has another id",
        "'{0}' would save '{1}' under the id {2} where {3} is expected. Mark the field [SavedId(0x{3})]. "
        + "Only if its row is new and was never released, write {2} there instead.");

    // The kind of the type, and the expected kind, both as the table spells them.
    public static readonly DiagnosticDescriptor OtherKind = Define("SAVE007", "Saved type is of another kind",
        "'{0}' is declared as \"{1}\" where \"{2}\" is expected. A component derives from Behaviour, an asset from another "
        + "engine object; callbacks is ISaveCallbacks, uninitialised has no parameterless constructor, "
        + "hand-written is [SavedBy].");

    // What has to change, as the end of the sentence. So it is in the next two errors.
    public static readonly DiagnosticDescriptor Sealing =
        Define("SAVE008", "Saved type is sealed, or not", "'{0}' {1} in " + TABLE + ".");

    public static readonly DiagnosticDescriptor UnsavableType =
        Define("SAVE009", "Type cannot be saved", "Saved type '{0}' {1}.");

    public static readonly DiagnosticDescriptor UnsavableField =
        Define("SAVE010", "Field cannot be saved", "Saved field '{0}' {1}.");

    public static readonly DiagnosticDescriptor MissingType =
        Define("SAVE011", "Type of the table is missing", "'{0}' does not exist, or is not marked [Saved].");

    public static readonly DiagnosticDescriptor UnreadableRow = Define("SAVE012", "Row of the table is unreadable",
        "A row needs a type and a kind, and a field needs a hexadecimal id. Columns are parted by tabs.");

    /// <summary>Makes an error that can be reported.</summary>
    /// <param name="spot">What the error points at; null for none.</param>
    /// <param name="parts">What is put into the message for {0}, {1} and so on.</param>
    public static Diagnostic At(this DiagnosticDescriptor error, SourceSpot? spot, params object[] parts) =>
        Diagnostic.Create(error, spot?.ToLocation(), parts);

    private static DiagnosticDescriptor Define(string id, string title, string message) =>
        new(id, title, message, "Saving", DiagnosticSeverity.Error, isEnabledByDefault: true);
}
