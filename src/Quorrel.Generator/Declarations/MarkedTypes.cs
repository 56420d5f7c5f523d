namespace Quorrel.Generator;

/// <summary>Describes the types that are marked <c>[Saved]</c> or <c>[SavedBy]</c>, from their declarations.</summary>
internal static class MarkedTypes
{
    public static SavedType Describe(INamedTypeSymbol type)
    {
        SavedType withoutFields = DescribeWithoutFields(type) with { Problem = ProblemOf(type) };
        object? argument = type.FindAttribute(Symbols.SAVED_BY)?.ConstructorArguments.FirstOrDefault().Value;
        return argument is INamedTypeSymbol author
            ? WithHandWrittenCode(withoutFields, author)
            : withoutFields with { Fields = SavedFields.Of(type) };
    }

    public static SavedType DescribeWithoutFields(INamedTypeSymbol type)
    {
        SavedKind kind = KindOf(type);
        return new SavedType(TypeName.Of(type), kind, SourceSpot.Of(type))
        {
            HasCallbacks = type.AllInterfaces.Any(each => each.HasFullName(Symbols.CALLBACKS)),
            IsUninitialised = kind == SavedKind.NestedRecord && PlainConstructorOf(type) is null,
            IsSealed = type.IsSealed,
            IsPublic = type.IsPublic(),
        };
    }

    /// <summary>
    /// Adds the hand-written methods that save and load a type. They are found by their signatures. If one is missing, the result has a
    /// problem that says so, in place of any other problem.
    /// </summary>
    /// <param name="author">The class that contains the methods.</param>
    public static SavedType WithHandWrittenCode(SavedType type, INamedTypeSymbol author)
    {
        string record = type.Name.Full;
        var methods = author.GetMembers().OfType<IMethodSymbol>()
            .Where(method => method is { IsStatic: true, Parameters.Length: 2 } && method.IsVisibleToGeneratedCode()).ToList();
        IMethodSymbol? writer = methods.Find(method =>
            method.Parameters[0].Type.HasFullName(record) && method.Parameters[1].Type.HasFullName(Symbols.WRITE_TREE));
        IMethodSymbol? reader = methods.Find(method =>
            method.ReturnType.HasFullName(record) && method.Parameters[0].Type.HasFullName(Symbols.READ_TREE));
        if (writer is not null && reader is not null)
            return type with { HandWritten = new($"{author.ToCode()}.{writer.Name}", $"{author.ToCode()}.{reader.Name}") };

        string name = TypeName.SimpleName(record);
        return type with
        {
            Problem = $"is written by '{author.Name}', which must have two public or internal static methods: "
                + $"void ({name}, SerializationTree) and {name} (DeserializationTree, int end)",
        };
    }

    private static SavedKind KindOf(INamedTypeSymbol type)
    {
        if (type.IsValueType) return SavedKind.ValueRecord;
        if (type.IsOrDerivesFrom(Symbols.BEHAVIOUR)) return SavedKind.Component;
        return type.IsOrDerivesFrom(Symbols.OBJECT) ? SavedKind.Asset : SavedKind.NestedRecord;
    }

    /// <summary>Returns the constructor without parameters, or null.</summary>
    private static IMethodSymbol? PlainConstructorOf(INamedTypeSymbol type) =>
        type.InstanceConstructors.FirstOrDefault(constructor => constructor.Parameters.IsEmpty);

    /// <summary>
    /// Returns why a type can't be saved as it is declared; null if it can. The reason completes a sentence that begins with the type's
    /// name: see <see cref="SavedType.Problem"/>.
    /// </summary>
    private static string? ProblemOf(INamedTypeSymbol type)
    {
        if (type.IsAbstract || type.IsStatic || type.IsGenericType)
            return "is abstract or generic, so no object is of just this type. Mark the classes that derive from it instead";
        if (type.IsOrDerivesFrom(Symbols.OBJECT))
            return type.IsPublic() ? null : "must be public, and so must the types around it: only then has it a type id";
        if (!type.IsVisibleToGeneratedCode()) return "must be public or internal, and so must the types around it";

        bool isConstructorHidden = PlainConstructorOf(type)?.IsVisibleToGeneratedCode() == false;
        return isConstructorHidden ? "needs its parameterless constructor public or internal" : null;
    }
}
