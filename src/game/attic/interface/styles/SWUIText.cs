namespace Shaftwell.Attic;

/// <summary>A text that takes its size and colour by number, for as long as nobody gives it one of its own.</summary>
public sealed class SWUIText : Label
{
    private int? colorId = 1;
    private int? sizeId = 1;
    private bool isBold = true;

    public SWUIText(string text = "LABEL")
        : base(text) => Validate();

    public bool IsBold
    {
        get => isBold;
        set => Set(ref isBold, value);
    }

    /// <summary>None if the colour is its own.</summary>
    public int? ColorId
    {
        get => colorId;
        set => Set(ref colorId, value);
    }

    /// <summary>None if the size is its own.</summary>
    public int? SizeId
    {
        get => sizeId;
        set => Set(ref sizeId, value);
    }

    public Colour Color
    {
        get => Style.Colour;
        set
        {
            colorId = null;
            Style = Style with { Colour = value };
        }
    }

    public float FontSize
    {
        get => Style.Size;
        set
        {
            sizeId = null;
            Style = Style with { Size = value };
        }
    }

    private void Validate()
    {
        var font = isBold ? SWUIFontStyles.Bold : SWUIFontStyles.SemiBold;
        Style = Style with
        {
            IsHeavy = isBold,
            Colour = colorId is { } color ? SWUIFontStyles.GetColorById(color) : Style.Colour,
            Size = sizeId is { } size ? font.GetSizeById(size) : Style.Size,
        };
    }

    private void Set<T>(ref T field, T value)
    {
        field = value;
        Validate();
    }
}
