namespace Halvo;

public sealed class CharaStatusController
{
    public enum EquipCategory { Glove = 1, Tops = 2, Bottoms = 3, Shoes = 4, Accessory1 = 5, Accessory2 = 6, Accessory3 = 7 }
}
