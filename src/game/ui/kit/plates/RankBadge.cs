namespace Shaftwell.Ui;

/// <summary>The player's rank.</summary>
public class RankBadge : Image
{
    private readonly Label number = new() { Anchor = Anchor.Fill };

    public RankBadge()
    {
        Size = new Vector2(192);
        Add(number);
        Rank = 0;
    }

    public int Rank
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Refresh();
            }
        }
    } = -1;

    protected override void SizeChanged() => Refresh();

    private void Refresh() => PrestigeStateIconApplier.SetRankData(this, number, Rank);
}
