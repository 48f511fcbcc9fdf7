namespace Halvo;

public sealed record StoneShortageCommonPopupParam(int havingStoneAmount, int needStoneAmount);
