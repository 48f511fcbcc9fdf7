using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What the band says.</summary>
public sealed partial class BattleInterTurnMessage
{
    [Layout] Text currentWaveNumber = null!;
    [Layout] Text slashAndLastWaveNumber = null!;
    [Layout] Graphic bossIcon = null!;
    [Layout] Graphic endIcon = null!;
    [Layout] Image emblemImage = null!;
    [Layout] Graphic teamImage = null!;
    [Layout] Graphic enemyImage = null!;
    [Layout] Image firstImage = null!;
    [Layout] Image secondImage = null!;
    [Layout] SceneObject lastTurnRoot = null!;
    [Layout] SceneObject turnNumberRoot = null!;
    [Layout] Text currentTurnNumber = null!;
    [Layout] Text slashAndLastTurnNumber = null!;
    [Layout] UiRect turnLabelRoot = null!;
    [Layout] Sprite blueFirstTurnSprite = null!;
    [Layout] Sprite blueSecondTurnSprite = null!;
    [Layout] Sprite orangeFirstTurnSprite = null!;
    [Layout] Sprite orangeSecondTurnSprite = null!;
    [Layout] Texture allyBackground = null!;
    [Layout] Texture gvgEnemyBackground = null!;
    [Layout] Texture pveEnemyBackground = null!;

    Vector2? _labelPlace, _teamPlace, _enemyPlace;

    /// <summary>Without an emblem the words take the middle.</summary>
    void ShowEmblem(Sprite? sprite)
    {
        _labelPlace ??= turnLabelRoot.AnchoredPosition;
        _teamPlace ??= teamImage.Rect.AnchoredPosition;
        _enemyPlace ??= enemyImage.Rect.AnchoredPosition;
        emblemImage.Sprite = sprite;
        emblemImage.Enabled = sprite != null;
        var y = _teamPlace.Value.Y;
        turnLabelRoot.AnchoredPosition = sprite != null ? _labelPlace.Value : new Vector2(-40, 0);
        teamImage.Rect.AnchoredPosition = sprite != null ? _teamPlace.Value : new Vector2(0, y);
        enemyImage.Rect.AnchoredPosition = sprite != null ? _enemyPlace.Value : new Vector2(40, y);
    }

    void ShowTurnNumber(int turnNumber, int lastTurnNumber)
    {
        var isLast = turnNumber == lastTurnNumber;
        (lastTurnRoot.Active, turnNumberRoot.Active) = (isLast, !isLast);
        currentTurnNumber.Value = $"{turnNumber}";
        slashAndLastTurnNumber.Value = lastTurnNumber > 0 ? $"/{lastTurnNumber}" : "";
    }

    void ShowCaption(bool isMyOrder, bool isGvg, Battle.OrderSequence myOrderSequence)
    {
        (teamImage.Enabled, enemyImage.Enabled) = (!isGvg && isMyOrder, !isGvg && !isMyOrder);
        var isFirst = isMyOrder == (myOrderSequence == Battle.OrderSequence.First);
        (firstImage.Enabled, secondImage.Enabled) = (isGvg && isFirst, isGvg && !isFirst);
        if (isFirst) firstImage.Sprite = isMyOrder ? blueFirstTurnSprite : orangeFirstTurnSprite;
        else secondImage.Sprite = isMyOrder ? blueSecondTurnSprite : orangeSecondTurnSprite;
    }
}
